import '@/shell/texts';
import type { ConsultationMessage } from '@contract/consultations';
import { render, screen } from '@testing-library/react-native';
import { onScreen } from '@/foundation/onScreen';
import { MessageBubble } from './MessageBubble';

test('a message keeps the face of the doctor who wrote it, whoever has the question now', () => {
  const createdBy = { displayName: 'Dr. Asha Rao' };
  const message = { content: 'Is there a rash?', createdBy, createdDate: '2026-03-10T12:00:00.000Z' };
  const { wrapper } = onScreen();
  render(<MessageBubble message={message as ConsultationMessage} isOwn={false} open={() => {}} />, { wrapper });
  screen.getByText('AR', { includeHiddenElements: true });
});

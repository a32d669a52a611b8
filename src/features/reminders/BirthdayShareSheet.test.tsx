import '@/shell/texts';
import type { Baby } from '@contract/babies';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { BirthdayShareSheet } from './BirthdayShareSheet';

test('a card for the birthday takes another photo', async () => {
  const mia = { id: '1', firstName: 'Mia', dob: '2025-06-01T10:00:00.000Z' } as Baby;
  render(<BirthdayShareSheet visible onClose={() => {}} baby={mia} hasPhoto />);
  fireEvent.press(await screen.findByRole('button', { name: /photo/i }));
  await screen.findByRole('button', { name: 'Choose from your photos' });
});

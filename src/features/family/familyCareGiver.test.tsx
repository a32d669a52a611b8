import '@/shell/activities';
import '@/shell/texts';
import type { BabyAccess } from '@contract/access';
import type { User } from '@contract/account';
import type { Baby } from '@contract/babies';
import { render, screen } from '@testing-library/react-native';
import { fakeServer } from '@/foundation/apiFake';
import { setUser, switchBaby } from '@/foundation/app/routines';
import { onScreen } from '@/foundation/onScreen';

import FamilyCareGiver from './FamilyCareGiver';

const access = (id: string, displayName: string, state: Partial<BabyAccess>) =>
  ({
    ...{ id, active: true, accessType: 'guardian', relation: 'father', ...state },
    user: { id: 0, firstName: displayName, displayName, email: `${id}@example.org` },
  }) as BabyAccess;

test('a father who was invited but never answered stands neither among those with access nor among those who had it', async () => {
  fakeServer(() => [
    200,
    [
      access('a', 'Zara', { accessType: 'primary' }),
      access('b', 'Imran', { isInvitation: true }),
      access('c', 'Lila', { active: false }),
      access('d', 'Imrna', { active: false, isInvitation: true }),
    ],
  ]);
  const { page } = onScreen(
    setUser({ id: 1 } as unknown as User),
    switchBaby({ id: 'z', firstName: 'Zoe', dob: '2026-03-01', accessType: 'primary' } as Baby),
  );
  await render(<FamilyCareGiver />, { wrapper: page });
  await screen.findByText('Zara');
  const words = screen.getAllByText(/^(With access|Not joined yet|Access ended|Zara|Imran|Lila|Imrna)$/);
  expect(words.map(({ props }) => props.children)).toEqual([
    ...['With access', 'Zara'],
    ...['Not joined yet', 'Imran'],
    ...['Access ended', 'Lila'],
  ]);
});

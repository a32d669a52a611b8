import '@/shell/activities';
import '@/shell/texts';
import type { BabyAccess } from '@contract/access';
import type { User } from '@contract/account';
import type { Baby } from '@contract/babies';
import { render, screen } from '@testing-library/react-native';
import { fakeServer } from '@/foundation/apiFake';
import { setUser, switchBaby } from '@/foundation/app/routines';
import { onScreen } from '@/foundation/onScreen';
import EmergencyInformation from './EmergencyInformation';
import ParentInfo from './ParentInfo';

const access = (id: number, displayName: string, accessType: string, phoneNumber: string) =>
  ({
    id: `a${id}`,
    active: true,
    accessType,
    relation: 'mother',
    user: { id, displayName, phoneNumber },
  }) as BabyAccess;

test('whoever is alone with a baby finds the parents, each once, and not themselves', async () => {
  fakeServer(({ path }) => {
    if (path.includes('/patient-access/'))
      return [
        200,
        [
          access(1, 'Ana', 'primary', '+91-9876543210'),
          access(2, 'Ben', 'guardian', '+91-9876501234'),
          access(3, 'Kamala', 'caregiver', '+91-9822011223'),
        ],
      ];
    const ben = { id: 'c1', type: 'father', name: 'Ben at work', phoneNumber: '+91-9876501234' };
    return [200, path.includes('/contact-info/') ? [ben] : []];
  });
  const { page } = onScreen(
    setUser({ id: 3 } as unknown as User),
    switchBaby({ id: 'n1', firstName: 'Noor', dob: '2026-03-01', accessType: 'caregiver' } as Baby),
  );
  await render(<EmergencyInformation />, { wrapper: page });
  await screen.findByText('Ana');
  await screen.findByText('Ben at work');
  expect(screen.queryByText('Ben')).toBeNull();
  expect(screen.queryByText('Kamala')).toBeNull();
});

test('whoever has added a baby stands among its parents, though nobody has entered her', async () => {
  const ana = access(1, 'Ana', 'primary', '+91-9876543210');
  fakeServer(({ path }) => [200, path.includes('/patient-access/') ? [ana] : []]);
  const baby = { id: 'i1', firstName: 'Ira', dob: '2026-03-01', accessType: 'primary' } as Baby;
  const { page } = onScreen(setUser({ id: 1 } as unknown as User), switchBaby(baby));
  await render(<ParentInfo />, { wrapper: page });
  await screen.findByText('Ana');
  screen.getByText('Mother');
  screen.getByRole('button', { name: 'Add a parent' });
});

import '@/shell/activities';
import '@/shell/texts';
import type { Baby } from '@contract/babies';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { fakeClock } from '@/components/dates/clockFake';
import { getNotificationList } from '@/features/notifications/calls';
import { changeBabies } from '@/foundation/app/calls';
import { switchBaby } from '@/foundation/app/routines';
import { babyDetailSelector } from '@/foundation/app/selectors';
import { onScreen } from '@/foundation/onScreen';
import { learnt, questionOf } from '@/foundation/store/answers';
import { CustomDynamicHeaderForBaby } from './CustomDynamicHeaderForBaby';

const baby = (id: string, firstName: string, accessType: string) =>
  ({ id, firstName, accessType, dob: '2026-01-01', createdDate: '2026-01-01' }) as Baby;
const mia = baby('1', 'Mia', 'primary');
const zoe = baby('2', 'Zoe', 'caregiver');

function start(header: React.ReactElement) {
  const { store, wrapper } = onScreen(
    changeBabies(() => [mia, zoe]),
    switchBaby(mia),
    learnt(questionOf(getNotificationList, { data: {} }), { data: { unReadCount: 1 } }),
  );
  render(header, { wrapper });
  return () => babyDetailSelector(store.getState()).firstName;
}
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

fakeClock();

test('another baby becomes the current one, and the header says so', () => {
  const current = start(<CustomDynamicHeaderForBaby showNotificationButton />);
  expect(screen.getByRole('button', { name: 'Notifications, new ones' })).toBeTruthy();
  press('Switch baby');
  press(/Zoe/);
  expect(current()).toBe('Zoe');
  expect(screen.getByRole('heading', { name: 'Zoe' })).toBeTruthy();
});

test('the header of an activity names the baby that its screen shows', () => {
  start(<CustomDynamicHeaderForBaby subHeaderExist babyDetails={zoe} activityType="sleep" subHeaderTitle="Sleep" />);
  expect(screen.getByText('Track sleep for Zoe')).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'More options' })).toBeNull();
});

import './activities';
import './store';
import './texts';
import { Suspense } from 'react';
import { Later } from '@/components/layout/Later';
import { DobConfirmation } from './DobConfirmation';
import { LinkRouting } from './LinkRouting';
import { attendants, overlays } from './overlays';
import { PendingAction } from './PendingAction';
import { useBabies } from './useBabies';

export { Tabs } from './Tabs';

/** What accompanies the screens of a signed-in user. */
export function Companions() {
  useBabies();
  return (
    <>
      <PendingAction />
      <LinkRouting />
      <DobConfirmation />
      {overlays.map((Overlay, index) => (
        <Overlay key={index} />
      ))}
      <Later after={1000}>
        {attendants.map((Attendant, index) => (
          <Suspense key={index}>
            <Attendant />
          </Suspense>
        ))}
      </Later>
    </>
  );
}

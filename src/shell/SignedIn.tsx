import './activities';
import './store';
import './texts';
import { Suspense } from 'react';
import { useBabies } from '@/features/babies/useBabies';
import { DobConfirmation } from './DobConfirmation';
import { LinkRouting } from './LinkRouting';
import { overlays } from './overlays';
import { PendingAction } from './PendingAction';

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
        <Suspense key={index}>
          <Overlay />
        </Suspense>
      ))}
    </>
  );
}

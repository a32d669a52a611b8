import type { Baby } from '@contract/babies';
import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { ActivityHeader } from '@/features/babies/ActivityHeader';
import { BabyChooser } from '@/features/babies/BabyChooser';
import { BabyHeader } from '@/features/babies/BabyHeader';
import { BabyDobConfirmationModal } from '@/features/babies/DobConfirmation';
import { changeBabies } from '@/foundation/app/calls';
import { switchBaby } from '@/foundation/app/routines';
import { Specimen } from '../Specimen';

const measures = { height: 50, heightUnit: 'cm', weight: 3.4, weightUnit: 'kg' };
const baby = (id: string, firstName: string, dob: string, accessType: string) =>
  ({ id, firstName, dob, accessType, createdDate: dob, atBirthGrowthDetails: measures }) as Baby;
const MIA = baby('mia', 'Mia', '2025-10-20T02:10:00Z', 'primary');
const ZOE = baby('zoe', 'Zoe', '2024-02-01T12:00:00Z', 'caregiver');

export default function Babies() {
  const dispatch = useDispatch();
  const [asks, setAsks] = useState(false);
  useEffect(() => {
    dispatch(switchBaby(MIA));
    dispatch(changeBabies(() => [MIA, ZOE]));
  }, []);
  return (
    <>
      <Specimen name="BabyHeader">
        <BabyHeader showNotificationButton />
      </Specimen>
      <Specimen name="ActivityHeader">
        <ActivityHeader
          activityType="sleep"
          subHeaderTitle="Sleep"
          dataForMoreOption={[{ icon: 'pencil', title: 'Get help' }]}
        />
      </Specimen>
      <Specimen name="BabyChooser">
        <BabyChooser babies={[MIA, ZOE]} onPick={() => {}} onAdd={() => {}} />
      </Specimen>
      <Specimen name="BabyDobConfirmationModal">
        <RoundedButton look="outline" title="Ask" onPress={() => setAsks(true)} />
        <BabyDobConfirmationModal
          show={asks}
          baby={MIA}
          onConfirm={() => setAsks(false)}
          onClose={() => setAsks(false)}
        />
      </Specimen>
    </>
  );
}

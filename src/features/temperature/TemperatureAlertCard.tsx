import type { Baby } from '@contract/babies';
import { isYoung, type Reading, type Warning, warningOf } from '@contract/rules/temperature';
import type { Iso } from '@contract/types';
import { useState } from 'react';
import { images } from '@/assets/images';
import { AlarmCard, AlarmLink } from '@/features/activityLog/AlarmCard';
import { localize } from '@/foundation/texts';
import { HighFeverContentModal } from './HighFeverContentModal';
import { takenOf } from './reading';

type Read = Reading & { mode?: string };

type Alarm = Warning | 'breathing' | 'weak';

/** Of what was noticed: whatever can't wait at any age, and what can't in the first months. */
function noticed(symptoms: string[], ageInMonths: number): Alarm | undefined {
  const has = (...some: string[]) => some.some((symptom) => symptoms.includes(symptom));
  if (has('abnormal-breathing')) return 'breathing';
  if (!isYoung(ageInMonths)) return undefined;
  if (has('fever', 'mild-fever')) return 'fever';
  return has('no-appetite', 'loss-of-appetite', 'low-energy') ? 'weak' : undefined;
}

/** What the parent must know of a reading and of the symptoms, if there is something: the worst alone. */
export function alarmOf(baby: Baby, at: Iso, read: Read | undefined, symptoms: string[] = []) {
  const taken = takenOf(baby, at, read?.mode);
  const seen = noticed(symptoms, taken.ageInMonths);
  const warning = seen === 'breathing' ? seen : ((read && warningOf(read, taken)) ?? seen);
  return warning && <TemperatureAlertCard baby={baby} warning={warning} />;
}

const WORDS = {
  tooCold: ['temperature.isLow', 'temperature.warm'],
  fever: ['label.temperatureIsHigh', 'temperature.newborn'],
  highFever: ['label.temperatureIsHigh', 'label.babyTempHighConsultDoctor'],
  breathing: ['temperature.breathing', 'temperature.blueLips'],
  weak: ['temperature.weak', 'temperature.dontWait'],
} as const;

/** Warns, and says what can be done about it. */
function TemperatureAlertCard({ baby, warning }: { baby: Baby; warning: Alarm }) {
  const [isOpen, setOpen] = useState(false);
  const [title, advice] = WORDS[warning];
  const babyName = baby.firstName;
  const isFever = warning === 'fever' || warning === 'highFever';
  const picture = images[isFever ? 'fever' : warning === 'tooCold' ? 'activity-temperature' : 'activity-symptoms'];
  return (
    <AlarmCard picture={picture} title={localize(title, { babyName })} text={localize(advice, { babyName })}>
      {isFever && <AlarmLink title={localize('temperature.whatToDo')} onPress={() => setOpen(true)} />}
      <HighFeverContentModal visible={isOpen} onClose={() => setOpen(false)} />
    </AlarmCard>
  );
}

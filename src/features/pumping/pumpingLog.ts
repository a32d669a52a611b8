import type { Pumping } from '@contract/activities';
import { ACTIVITY_TYPE, type VolumeUnit } from '@contract/codes';
import type { Iso } from '@contract/types';
import { doubtDuration, doubtPumped } from '@/features/activityLog/doubts';
import { type LogKind, refuseDuration } from '@/features/activityLog/log';
import { elapsedTime, type SideTimes, timedSides, wholeTime } from '@/features/activityLog/sideTimes';
import { refuseMilk } from '@/features/feeding/options';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';
import { type Amount, precisionRound, volumeIn } from '@/foundation/units';
import { submitPumpingRecord } from './calls';

interface Milk extends Amount {
  unit: VolumeUnit;
}

interface PumpingValues extends SideTimes {
  leftAmount?: Milk;
  rightAmount?: Milk;
  bottleLabel: string;
  stash?: string;
}
type Amounts = Pick<PumpingValues, 'leftAmount' | 'rightAmount'>;

/** A record has one unit: that of the amount that was entered last. */
export function withAmount(amounts: Amounts, side: keyof Amounts, { value, unit: entered }: Amount): Amounts {
  const unit = entered as VolumeUnit; // nobody weighs milk
  const inUnit = (amount?: Milk) => amount && { value: volumeIn(unit, amount), unit };
  return {
    leftAmount: inUnit(amounts.leftAmount),
    rightAmount: inUnit(amounts.rightAmount),
    [side]: { value, unit },
  };
}

/** Of both sides; nothing while there is none. */
export function wholeAmount({ leftAmount, rightAmount }: Amounts): Milk | undefined {
  const unit = (leftAmount ?? rightAmount)?.unit;
  return unit && { value: precisionRound((leftAmount?.value ?? 0) + (rightAmount?.value ?? 0), 2), unit };
}

function refuse({ leftAmount, rightAmount, ...times }: PumpingValues) {
  if (wholeTime(times) < 1) return localize('pumping.enterPumpingDurationForLeft');
  if (times.left >= 1 && !leftAmount?.value) return localize('pumping.enterAmountFromLeft');
  if (times.right >= 1 && !rightAmount?.value) return localize('pumping.enterAmountFromRight');
  return (
    refuseMilk(wholeAmount({ leftAmount, rightAmount })!) ||
    refuseDuration(elapsedTime(times), localize('alert.plzSelectProperDuration'))
  );
}

function toPumping({ left, right, leftAmount, rightAmount, bottleLabel, stash }: PumpingValues): Pumping {
  const { value, unit } = wholeAmount({ leftAmount, rightAmount })!;
  return {
    leftBreastDuration: left,
    rightBreastDuration: right,
    duration: left + right,
    leftBreastAmount: leftAmount?.value ?? 0,
    rightBreastAmount: rightAmount?.value ?? 0,
    amount: value,
    amountUnit: unit,
    bottleLabel,
    ...(stash && { stash }),
  };
}

function start(at: Iso, startDate: Iso = at, endDate: Iso = at, pumping?: Pumping): PumpingValues {
  const amount = (value?: number) => (pumping && value ? { value, unit: pumping.amountUnit } : undefined);
  return {
    startDate,
    endDate,
    left: pumping?.leftBreastDuration ?? 0,
    right: pumping?.rightBreastDuration ?? 0,
    leftAmount: amount(pumping?.leftBreastAmount),
    rightAmount: amount(pumping?.rightBreastAmount),
    bottleLabel: pumping?.bottleLabel ?? '',
    stash: pumping?.stash,
  };
}

export const pumpingLog: LogKind<PumpingValues> = {
  slug: BTActivityTypeEnum.PUMPING,
  save: submitPumpingRecord,
  texts: {
    add: 'pumping.logPumping',
    edit: 'pumping.editPumpingLog',
    saved: 'success.pumpingActivityAdded',
  },
  start: (at, record) => start(at, record?.startDate, record?.endDate, record?.pumping),
  trifles: ['startDate', 'endDate'],
  refuse,
  doubt: (values) => doubtPumped(wholeAmount(values)) ?? doubtDuration(elapsedTime(values)),
  toRecord: (values) => ({
    activityType: ACTIVITY_TYPE.PUMPING,
    startDate: values.startDate,
    endDate: values.endDate,
    pumping: toPumping(values),
  }),
  timer: { kind: 'pumping', take: timedSides, asks: 'pumping.enterAmounts' },
};

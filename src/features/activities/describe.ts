import { ACTIVITY_STATUS, ACTIVITY_TYPE, type ActivityTypeCode, FEED_TYPE } from '@contract/codes';
import type {
  Activity,
  Baby,
  Bottle,
  DefaultUnit,
  FoodItem,
  Growth,
  Measures,
  Milestone,
  Nursing,
  OtherDetails,
  Temperature,
} from '@contract/types';
import { ageCalculator, isDayOfBirth, secondsConvertToMinutes, secondsToMinutes } from '@/foundation/dates';
import { DefaultUnitEnum, GrowthTypeEnum } from '@/foundation/enums';
import { decodeHtmlEntities, removeUnderScore, titleCaseIfExists } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { getDataBasedonDefaultUnits, getDefaultUnits, unitOf } from '@/foundation/units';
import {
  bottleStashList,
  bottleTypes,
  consistencyList,
  modeListData,
  optionText,
  rashList,
  textureList,
  timeOfDayList,
  titleList,
} from './options';
import { activityName } from './table';
import { termText } from './terms';

/** A text, a letter in a circle (the breast that came last is filled), or a small label of its own. */
export type Piece = string | { mark: string; on?: boolean } | { chip: string };

export interface Description {
  title: string;
  lines: Piece[][];
  /** Solid food, to be shown as pictures. */
  foods?: FoodItem[];
}

export interface Reader {
  /** The units that the user chose. */
  units?: DefaultUnit[] | null;
  baby?: Partial<Pick<Baby, 'firstName' | 'dob'>>;
  /** Everything there is to say, where a row says only the beginning. */
  full?: boolean;
}
type Describe = (record: Activity, reader: Reader) => Description;

// Words

/** Nothing for an amount that was not measured. */
export function measure(
  type: string,
  amount: number | string | undefined,
  unit: string,
  { units }: Reader,
  kind?: string,
) {
  if (!(Number(amount) > 0)) return '';
  const value = Number(getDataBasedonDefaultUnits(type, units, amount, unit, kind));
  return `${value} ${localize(getDefaultUnits(type, units, unit, kind, unit) ?? '')}`.trim();
}

const growthKinds = { weight: 'weight', height: 'height', headCircumference: GrowthTypeEnum.HEAD } as const;
export const grown = (growth: Growth | Measures | undefined, field: keyof typeof growthKinds, reader: Reader) =>
  growth ? measure(ACTIVITY_TYPE.GROWTH, growth[field], growth[`${field}Unit`], reader, growthKinds[field]) : '';

export function degrees(record: Temperature | undefined, { units }: Reader) {
  if (!record?.temperature) return '';
  const { temperature, unit } = record;
  const value = Number(getDataBasedonDefaultUnits(ACTIVITY_TYPE.TEMPERATURE, units, temperature, unit));
  return `${value.toFixed(1)} °${(unitOf(units, DefaultUnitEnum.TEMPERATURE) ?? unit ?? '').toUpperCase()}`;
}

const lasted = (seconds = 0) => secondsConvertToMinutes(seconds, true, false).trim();
const symptomWords = (slugs: string[] = []) => slugs.map(termText).join(', ');
export const chosen = (options: { title: string }[], value?: string) =>
  optionText(options, value) ?? titleCaseIfExists(value);
const isCompleted = ({ status }: Activity) => status === ACTIVITY_STATUS.COMPLETED;
/** What is still to come was neither taken nor skipped. */
const taken = ({ status }: Activity, isTaken?: boolean) =>
  localize(status === ACTIVITY_STATUS.PENDING ? 'activity.planned' : isTaken ? 'common.taken' : 'common.skipped');
const joined = (...words: (string | undefined)[]) => words.filter(Boolean).join(' ');

/** Leaves out what a record doesn't hold. */
function lines(...all: (Piece | Piece[])[]): Piece[][] {
  return all.map((line) => [line].flat().filter(Boolean)).filter((line) => line.length > 0);
}

const stored = ({ bottleLabel, stash }: Pick<Bottle, 'bottleLabel' | 'stash'>): Piece[] => [
  bottleLabel ? joined(localize('label.label'), bottleLabel) : '',
  stash ? { chip: chosen(bottleStashList, stash) } : '',
];

/** The baby's age at that date; on the day of birth it says so. */
const ageLabel = (dob?: string, date?: string) =>
  isDayOfBirth(dob, date) ? localize('activity.birth') : ageCalculator(dob, date, true);
/** The first milestone of all; its title names the baby itself. */
export const isBirth = ({ activityType, details }: Activity) =>
  activityType === ACTIVITY_TYPE.MILESTONE && (details as Milestone | undefined)?.bornMilestone === true;
export const milestoneTitle = (record: Activity) =>
  isBirth(record) ? localize('activity.babyIsBorn') : record.milestone?.milestone?.title;
export const isAtBirth = ({ startDate }: Activity, baby?: Reader['baby']) => isDayOfBirth(baby?.dob, startDate);

// What each activity says

const LEFT = 'activity.letter.left';
const RIGHT = 'activity.letter.right';

function nursed({ leftBreastDuration = 0, rightBreastDuration = 0, lastBreast }: Nursing): Description {
  return {
    title: localize('activity.nursed', { duration: lasted(leftBreastDuration + rightBreastDuration) }),
    lines: [
      [
        { mark: localize(LEFT), on: lastBreast === 'left' },
        lasted(leftBreastDuration),
        { mark: localize(RIGHT), on: lastBreast === 'right' },
        lasted(rightBreastDuration),
      ],
    ],
  };
}

const feeding: Describe = ({ feeding }, reader) => {
  const volume = (amount: number, unit: string, kind?: string) =>
    measure(ACTIVITY_TYPE.FEEDING, amount, unit, reader, kind);
  if (feeding?.feedType === FEED_TYPE.NURSING) return nursed(feeding.nursing ?? {});
  if (feeding?.feedType === FEED_TYPE.SOLIDS) {
    const foods = feeding.solids?.foodItems ?? [];
    const eaten = foods.map(({ name, amount, unit }) => `${name} (${volume(amount, unit, 'solid')})`);
    const reaction =
      feeding.reaction &&
      localize('activity.reaction', { name: reader.baby?.firstName, reaction: termText(feeding.reaction) }).trim();
    return { title: localize('activity.solidFed'), lines: lines(eaten, reaction ?? ''), foods };
  }
  const bottle = feeding?.bottle;
  return {
    title: localize('activity.bottleFed'),
    lines: bottle
      ? lines(`${chosen(bottleTypes, bottle.type)}: ${volume(bottle.amount, bottle.amountUnit)}`, stored(bottle))
      : [],
  };
};

const pumping: Describe = ({ pumping }, reader) => {
  const { amount, leftBreastAmount, rightBreastAmount, amountUnit = '' } = pumping ?? {};
  const volume = (value?: number) => measure(ACTIVITY_TYPE.PUMPING, value, amountUnit, reader);
  const side = (mark: string, value?: number) => (volume(value) ? [{ mark }, volume(value)] : []);
  const unit = localize(getDefaultUnits(ACTIVITY_TYPE.PUMPING, reader.units, amountUnit) ?? '');
  return {
    title: joined(localize('activity.pumped'), volume(amount) || `0 ${unit}`.trim()),
    lines: lines(
      [...side(localize(LEFT), leftBreastAmount), ...side(localize(RIGHT), rightBreastAmount)],
      stored(pumping ?? {}),
    ),
  };
};

const sleep: Describe = ({ sleep }) => ({
  title: joined(localize('activity.timeSlept'), secondsToMinutes(sleep?.duration ?? 0, true)),
  lines: [],
});

const diaper: Describe = ({ diaper }) => ({
  title: joined(localize('activity.diaperChange'), chosen(titleList, diaper?.type)),
  lines: lines(
    [chosen(consistencyList, diaper?.consistency), chosen(textureList, diaper?.texture)].filter(Boolean).join(' & '),
    diaper?.skinRash ? joined(chosen(rashList, diaper.skinRash), localize('label.rash')) : '',
  ),
});

const growth: Describe = ({ growth, startDate }, reader) => {
  const line = (label: string, value: string) => (value ? joined(localize(label), value) : '');
  return {
    title: localize('activity.growthAt', { age: ageLabel(reader.baby?.dob, startDate) }),
    lines: lines(
      line('label.weight', grown(growth, 'weight', reader)),
      line('label.height', grown(growth, 'height', reader)),
      line('label.headCircumference', grown(growth, 'headCircumference', reader)),
    ),
  };
};

const temperature: Describe = ({ temperature }, reader) => ({
  title: joined(degrees(temperature, reader), chosen(modeListData, temperature?.mode)),
  lines: lines(symptomWords(temperature?.symptoms)),
});

const symptoms: Describe = ({ symptoms }, reader) => {
  const measures = [
    [localize('activity.letter.height'), grown(symptoms?.growth?.growth, 'height', reader)],
    [localize('activity.letter.weight'), grown(symptoms?.growth?.growth, 'weight', reader)],
  ];
  const heat = degrees(symptoms?.temperature?.temperature, reader);
  return {
    title: localize('label.symptoms'),
    lines: lines(
      symptomWords(symptoms?.symptoms),
      measures.flatMap(([letter, value]) => (value ? `${letter} - ${value}` : [])).join(', '),
      heat && `${localize('activity.letter.temperature')} - ${heat}`,
    ),
  };
};

const medicine: Describe = (record) => {
  const { medicine } = record;
  return {
    title: joined(localize('activity.medicine'), taken(record, medicine?.taken)),
    lines: lines(
      medicine?.btMedicine?.medicine?.name ?? '',
      medicine?.timeOfDay?.timeOfDay ? { chip: timeOfDay(medicine.timeOfDay.timeOfDay) } : '',
      medicine?.symptoms ?? '',
    ),
  };
};
const timeOfDay = (slug: string) => (optionText(timeOfDayList, slug) ?? removeUnderScore(slug)).toUpperCase();

const vaccination: Describe = (record, { full }) => {
  const { vaccination, postVaccineSymptoms = [] } = { ...record.vaccination };
  return {
    title: joined(localize('activity.vaccination'), taken(record, isCompleted(record))),
    lines: lines(
      decodeHtmlEntities(vaccination?.title),
      symptomWords(full ? postVaccineSymptoms : postVaccineSymptoms.slice(0, 1)),
    ),
  };
};

const milestone: Describe = (record, { baby }) => {
  const title = milestoneTitle(record);
  return {
    title: joined(localize('common.milestone'), localize(isCompleted(record) ? 'label.reached' : 'label.notReached')),
    lines: title ? lines(joined(isBirth(record) ? '' : baby?.firstName, decodeHtmlEntities(title))) : [],
  };
};

const teething: Describe = ({ teething }) => ({
  title: termText(teething?.tooth),
  lines: lines(symptomWords(teething?.symptoms)),
});

const other: Describe = (record) => {
  const duration = record.other?.duration || record.duration;
  const amount = record.other?.amount;
  const { reaction, trackReaction } = (record.details ?? {}) as OtherDetails;
  const reacted = termText(trackReaction?.title ?? reaction);
  return {
    title: activityName(record.otherActivityType || record.activityType),
    lines: lines(
      duration ? `${localize('label.duration')}: ${secondsToMinutes(duration).trim()}` : '',
      amount ? joined(localize('label.amountColon'), String(amount), localize(record.other?.amountUnit ?? '')) : '',
      reacted ? joined(localize('label.reactionColon'), reacted) : '',
    ),
  };
};

const DESCRIPTIONS: Record<ActivityTypeCode, Describe> = {
  feeding,
  pumping,
  sleep,
  diaper,
  growth,
  temperature,
  symptoms,
  medicine,
  vaccination,
  milestone,
  teething,
  other,
};

/** A record in words: what was logged, and the lines below it. Missing fields leave their line out. */
export const describe: Describe = (record, reader) => (DESCRIPTIONS[record.activityType] ?? other)(record, reader);

import { TOOTH, TOOTH_DIRECTION, TOOTH_POSITION, type Tooth } from '@contract/codes';
import type { Activity } from '@contract/types';
import { colors } from '@/foundation/theme';

const { UPPER, LOWER } = TOOTH_POSITION;
const { LEFT, RIGHT } = TOOTH_DIRECTION;
type Position = typeof UPPER | typeof LOWER;

/** The name of one tooth: "first_molar_lower_right". */
export const teethKeyOf = (tooth: string, position: string, direction: string) =>
  [tooth, position, direction].join('_');

const both = (data_name: Tooth, display_name: string, positions: Position[] = [UPPER, LOWER]) =>
  positions.flatMap((data_position) =>
    [LEFT, RIGHT].map((data_direction) => ({
      teeth_key: teethKeyOf(data_name, data_position, data_direction),
      data_name,
      display_name,
      data_position,
      data_direction,
      /** Due by the month that is shown. */
      shouldGrow: false,
      erupt: false,
      isActive: false,
    })),
  );

const teeth = [
  ...both(TOOTH.CENTRAL_INCISOR, 'Central incisor'),
  ...both(TOOTH.LATERAL_INCISOR, 'Lateral incisor'),
  ...both(TOOTH.FIRST_MOLAR, 'first molar', [UPPER]),
  ...both(TOOTH.SECOND_MOLAR, 'second molar', [UPPER]),
  ...both(TOOTH.FIRST_MOLAR, 'first molar', [LOWER]),
  ...both(TOOTH.SECOND_MOLAR, 'second molar', [LOWER]),
  ...both(TOOTH.CANINE, 'canine'),
];

/** The 20 milk teeth by their names. Screens set the flags on copies. */
export const listTeeths = Object.fromEntries(teeth.map((tooth) => [tooth.teeth_key, tooth]));

/** When a kind of tooth comes (in months) and falls out (in years). */
const row =
  (data_position: Position) =>
  (color: string, title: string, data_name: Tooth, erupt_month: [from: number, to: number], shed: string) => ({
    color,
    title,
    erupt: `${erupt_month.join('-')} mos.`,
    shed: `${shed} yrs.`,
    data_name,
    data_position,
    erupt_month,
  });
const upper = row(UPPER);
const lower = row(LOWER);

export const upperTeethData = [
  upper(colors.primary, 'Central incisor', TOOTH.CENTRAL_INCISOR, [8, 12], '6-7'),
  upper(colors.purple1, 'Lateral incisor', TOOTH.LATERAL_INCISOR, [9, 13], '7-8'),
  upper(colors.red1, 'Canine (cuspid)', TOOTH.CANINE, [16, 22], '10-12'),
  upper(colors.green1, 'First molar', TOOTH.FIRST_MOLAR, [13, 19], '9-11'),
  upper(colors.orange1, 'Second molar', TOOTH.SECOND_MOLAR, [25, 33], '10-12'),
];

export const lowerTeethData = [
  lower(colors.orange1, 'Second molar', TOOTH.SECOND_MOLAR, [23, 31], '10-12'),
  lower(colors.green1, 'First molar', TOOTH.FIRST_MOLAR, [14, 18], '9-11'),
  lower(colors.red1, 'Canine (cuspid)', TOOTH.CANINE, [17, 23], '9-12'),
  lower(colors.purple1, 'Lateral incisor', TOOTH.LATERAL_INCISOR, [10, 16], '7-8'),
  lower(colors.primary, 'Central Incisor', TOOTH.CENTRAL_INCISOR, [6, 10], '6-7'),
];

const LAST_MONTH = 36;

export const monthList = [
  { title: 'All', value: 0, translationKey: 'helpCenter.All' },
  ...Array.from({ length: LAST_MONTH }, (_, place) => ({
    title: `Month ${place + 1}`,
    value: place + 1,
    translationKey: 'common.month',
  })),
];

/** The teeth that have come, as the chart takes them. */
export const eruptedTeeths = (records: Activity[]) =>
  records.flatMap((record) => {
    const { teething, images } = record;
    if (!teething) return [];
    return {
      teethKey: teethKeyOf(teething.tooth, teething.position, teething.direction),
      teethingData: record,
      images: images?.map((image) => ({ ...image, url: image.original })),
    };
  });

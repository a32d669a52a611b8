import { typeOf } from '@contract/codes';
import type { ReactElement } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { images } from '@/assets/images';
import { activityTypeColorCode } from '@/foundation/activity';
import { BTActivityTypeEnum, DiaperChangeTypeEnum, FeedTypeEnum } from '@/foundation/enums';
import { colors, getColorWithOpacity, RfH, RfW } from '@/foundation/theme';
import { type DrawingName, type Shape, shapes } from './activityIconsShapes';
import { CustomImage, type ImageValue } from './CustomImage';

interface DrawingProps {
  imageWidth?: number;
  imageHeight?: number;
  /** Paints every part; without it the drawing has the colour of its activity. */
  imageColor?: string;
}

/** One small picture of an activity, in one colour. */
export function Drawing({
  name,
  imageWidth = RfW(24),
  imageHeight = RfH(24),
  imageColor = '',
}: DrawingProps & { name: DrawingName }) {
  const { color, box = [16, 16], soft, fill, line, lineWidth = 1.25, lineOpacity = 1 }: Shape = shapes[name];
  const paint = imageColor || colors[color];
  return (
    <Svg width={imageWidth} height={imageHeight} viewBox={`0 0 ${box[0]} ${box[1]}`} fill="none">
      {soft && <Path d={soft} fill={paint} fillOpacity={0.4} />}
      {fill && <Path d={fill} fill={paint} fillRule="evenodd" />}
      {line && (
        <Path
          d={line}
          stroke={paint}
          strokeWidth={lineWidth}
          strokeOpacity={lineOpacity}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
    </Svg>
  );
}

const drawing = (name: DrawingName) => (props: DrawingProps) => <Drawing name={name} {...props} />;

export const CalendarSVG = drawing('Calendar');
export const DiaperDirtySVG = drawing('DiaperDirty');
export const DiaperDrySVG = drawing('DiaperDry');
export const DiaperMixedSVG = drawing('DiaperMixed');
export const DiaperSVG = drawing('Diaper');
export const DiaperWetSVG = drawing('DiaperWet');
export const EventSVG = drawing('Event');
export const FeedingBottleSVG = drawing('FeedingBottle');
export const FeedingNursingSVG = drawing('FeedingNursing');
export const FeedingSVG = drawing('Feeding');
export const FeedingSolidSVG = drawing('FeedingSolid');
export const GrowthSVG = drawing('Growth');
export const MedicineSVG = drawing('Medicine');
export const MemoriesSVG = drawing('Memories');
export const MilestoneSVG = drawing('Milestone');
export const OtherBathtimeSVG = drawing('OtherBathtime');
export const OtherCrawlingSVG = drawing('OtherCrawling');
export const OtherIndoorplaySVG = drawing('OtherIndoorplay');
export const OtherOutdoorplaySVG = drawing('OtherOutdoorplay');
export const OtherPlaytimeSVG = drawing('OtherPlaytime');
export const OtherSVG = drawing('Other');
export const OtherScreentimeSVG = drawing('OtherScreentime');
export const OtherStorytimeSVG = drawing('OtherStorytime');
export const OtherTummytimeSVG = drawing('OtherTummytime');
export const PumpingSVG = drawing('Pumping');
export const SleepSVG = drawing('Sleep');
export const SymptomsSVG = drawing('Symptoms');
export const TeethingSVG = drawing('Teething');
export const TemperatureSVG = drawing('Temperature');
export const VaccinationSVG = drawing('Vaccination');

/** Records, configured activities, notifications and calendar entries all come in this shape. */
export interface ActivityItem {
  activityType?: string;
  feeding?: { feedType?: string } | null;
  diaper?: { type?: string } | null;
  /** The slug of an other activity; it also stands in for a missing kind of feeding or diaper. */
  otherActivityType?: string | null;
}

const { FEEDING, DIAPER, DIAPERCHANGE, OTHER } = BTActivityTypeEnum;

/** By activity, or by activity and kind. A map, because parents name activities of their own: "constructor" is one. */
const DRAWINGS = new Map<string, DrawingName>(
  Object.entries({
    [FEEDING]: 'Feeding',
    [`${FEEDING}/${FeedTypeEnum.BOTTLE}`]: 'FeedingBottle',
    [`${FEEDING}/${FeedTypeEnum.NURSING}`]: 'FeedingNursing',
    [`${FEEDING}/${FeedTypeEnum.SOLIDS}`]: 'FeedingSolid',
    [DIAPER]: 'Diaper',
    [`${DIAPER}/${DiaperChangeTypeEnum.WET}`]: 'DiaperWet',
    [`${DIAPER}/${DiaperChangeTypeEnum.DRY}`]: 'DiaperDry',
    [`${DIAPER}/${DiaperChangeTypeEnum.DIRTY}`]: 'DiaperDirty',
    [`${DIAPER}/${DiaperChangeTypeEnum.MIXED}`]: 'DiaperMixed',
    [BTActivityTypeEnum.SLEEP]: 'Sleep',
    [BTActivityTypeEnum.PUMPING]: 'Pumping',
    [BTActivityTypeEnum.GROWTH]: 'Growth',
    [BTActivityTypeEnum.TEETHING]: 'Teething',
    [BTActivityTypeEnum.MILESTONE]: 'Milestone',
    [BTActivityTypeEnum.MEDICINE]: 'Medicine',
    [BTActivityTypeEnum.VACCINATION]: 'Vaccination',
    [BTActivityTypeEnum.TEMPERATURE]: 'Temperature',
    [BTActivityTypeEnum.SYMPTOMS]: 'Symptoms',
    [BTActivityTypeEnum.APPOINTMENT]: 'Calendar',
    [BTActivityTypeEnum.MEMORIES]: 'Memories',
    [BTActivityTypeEnum.EVENT]: 'Event',
    [BTActivityTypeEnum.MORE]: 'Other',
    [OTHER]: 'Other',
    [`${OTHER}/crawling`]: 'OtherCrawling',
    [`${OTHER}/bath-time`]: 'OtherBathtime',
    [`${OTHER}/story-time`]: 'OtherStorytime',
    [`${OTHER}/tummy-time`]: 'OtherTummytime',
    [`${OTHER}/play-time`]: 'OtherPlaytime',
    [`${OTHER}/screen-time`]: 'OtherScreentime',
    [`${OTHER}/outdoor-play`]: 'OtherOutdoorplay',
    [`${OTHER}/indoor-play`]: 'OtherIndoorplay',
  }),
);

/** What tells items of one activity type apart. */
function kindOf({ activityType, feeding, diaper, otherActivityType }: ActivityItem) {
  if (activityType === FEEDING) return feeding?.feedType || otherActivityType;
  if (typeOf(activityType) === DIAPER) return diaper?.type || otherActivityType;
  return activityType === OTHER ? otherActivityType : undefined;
}

export function drawingOf(item: ActivityItem): DrawingName | undefined {
  const type = typeOf(item.activityType);
  return DRAWINGS.get(`${type}/${kindOf(item)}`) ?? DRAWINGS.get(type);
}

interface IconSection {
  item?: ActivityItem;
  iconColor?: string;
  iconHeight?: number;
  iconWidth?: number;
}

/** The drawing that belongs to an item, or nothing for an item of no known activity. */
export function activityIconSection({
  item = {},
  iconColor = '',
  iconHeight = RfH(24),
  iconWidth = RfW(24),
}: IconSection): ReactElement | undefined {
  if (item.activityType === BTActivityTypeEnum.ANALYTICS) {
    return <CustomImage image={images.ic_analytics_header} width={RfH(36)} />;
  }
  const name = drawingOf(item);
  return name && <Drawing name={name} imageColor={iconColor} imageHeight={iconHeight} imageWidth={iconWidth} />;
}

/** A changed diaper keeps the colour of its activity, whatever was in it. */
const tileColor = (item: ActivityItem) =>
  activityTypeColorCode((item.activityType === DIAPERCHANGE ? undefined : kindOf(item)) || item.activityType);

interface ActivityIconProps extends IconSection {
  isWithBackground?: boolean;
  width?: number;
  height?: number;
  borderRadius?: number;
  borderWidth?: number;
  borderColor?: string;
  backgroundColor?: string;
  bgOpacity?: number;
  externalImageWithBackGround?: boolean;
  externalCustomImage?: ImageValue;
  containerStyle?: StyleProp<ViewStyle>;
}

/** An activity's drawing, or a picture from elsewhere, on a tile of the activity's colour. */
export function ActivityIcon({
  item = {},
  isWithBackground = true,
  width = RfH(40),
  height = RfH(40),
  borderRadius = RfW(8),
  borderWidth = 0,
  borderColor,
  backgroundColor,
  bgOpacity,
  iconWidth = RfW(24),
  iconHeight = RfH(24),
  iconColor = '',
  externalImageWithBackGround = false,
  externalCustomImage,
  containerStyle,
}: ActivityIconProps) {
  const own = tileColor(item);
  const tile =
    backgroundColor && bgOpacity === undefined
      ? backgroundColor // as faint as the caller made it
      : getColorWithOpacity(backgroundColor || own, bgOpacity);
  const isFull = isWithBackground && [own, getColorWithOpacity(own)].includes(tile);
  const icon = activityIconSection({
    item,
    iconColor: iconColor || (isFull ? colors.white : ''), // nobody sees a drawing on its own colour
    iconHeight,
    iconWidth,
  });
  if (!isWithBackground) return icon ?? null;
  return (
    <View
      style={[
        {
          width,
          height,
          borderRadius,
          borderWidth,
          borderColor,
          backgroundColor: tile,
          alignItems: 'center',
          justifyContent: 'center',
        },
        containerStyle,
      ]}
    >
      {externalImageWithBackGround ? (
        <CustomImage
          image={externalCustomImage}
          placeholder={images.noImage}
          width={iconWidth}
          height={iconHeight}
          tint={iconColor || undefined}
        />
      ) : (
        icon
      )}
    </View>
  );
}

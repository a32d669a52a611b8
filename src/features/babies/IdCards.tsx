import type { Baby } from '@contract/babies';
import type { GrowthKind } from '@contract/codes';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { CONFIG } from '@/foundation/config';
import { birthOf, differenceInMonth, formatDate } from '@/foundation/dates';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { phoneText } from '@/foundation/phone';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { babyPhoto } from './BabyPhoto';
import type { CardPerson, EmergencyInfo } from './emergencyInfo';
import { measureDate, measuresOf } from './measures';

export interface IdCardProps {
  baby: Baby;
  info: EmergencyInfo;
}

const text = (key: string, values?: Record<string, string>) => localize(`baby.babyIdentificationCard.${key}`, values);
const addressOf = (parents: CardPerson[]) => parents.find(({ address }) => address)?.address;
const fullName = ({ firstName, lastName }: Baby) => [firstName, lastName].filter(Boolean).join(' ');
/** More than two don't fit. */
export const two = <Item,>(items: Item[]) => items.slice(0, 2);

interface FaceProps {
  background: string;
  children: ReactNode;
  style?: ViewStyle;
}

const Face = ({ background, children, style }: FaceProps) => (
  <View style={[styles.face, style]}>
    <View style={StyleSheet.absoluteFill}>
      <CustomImage image={images[background]} width="100%" height="100%" fit="cover" />
    </View>
    {children}
  </View>
);

const value = { ...type.value, fontSize: responsiveFontSize(12.5) };

const Caption = ({ of }: { of: string }) => (
  <CustomText {...type.caption} fontSize={responsiveFontSize(11.5)}>
    {text(of)}
  </CustomText>
);

interface CaptionValueProps {
  caption: string;
  /** "-" for what nobody has told. */
  told?: string;
  lines?: number;
  /** To be read at arm's length. */
  isLarge?: boolean;
}

const CaptionValue = ({ caption, told, lines, isLarge }: CaptionValueProps) => (
  <View style={styles.cell}>
    <Caption of={caption} />
    <CustomText {...(isLarge ? type.value : value)} numberOfLines={lines}>
      {told || '-'}
    </CustomText>
  </View>
);

/** Whom to call: everybody has a line, with the own number, which is never cut off. */
const People = ({ caption, people }: { caption: string; people: CardPerson[] }) => (
  <View>
    <Caption of={caption} />
    {two(people).map(({ id, name, phoneNumber }) => (
      <View key={id} style={styles.person}>
        <CustomText {...value} numberOfLines={2} style={styles.name}>
          {name}
        </CustomText>
        <CustomText {...value}>{phoneText(phoneNumber) || '-'}</CustomText>
      </View>
    ))}
    {!people.length && <CustomText {...value}>-</CustomText>}
  </View>
);

function Photo({ baby, width, height }: { baby: Baby; width: number; height: number }) {
  const photo = babyPhoto(baby, ThumbnailTypeEnum.MEDIUM);
  return (
    <View style={[styles.photo, { width, height }]}>
      <CustomImage
        image={photo ?? images.defaultProfile}
        placeholder={images.defaultProfile}
        width={width}
        height={height}
        fit={photo ? 'cover' : 'contain'}
      />
    </View>
  );
}

const webAddress = CONFIG.BASE_WEB_URL.replace(/^https?:\/\//, '');

const MONTHS_TRUE = 3;

/** Who the baby is and whom to call. */
export function FrontFace({ baby, info: { parents }, turn }: IdCardProps & { turn?: ReactNode }) {
  const units = useSelector(defaultUnitsSelector);
  // A dose may be reckoned from it: years later the weight at birth would be taken for that of today.
  function dated(measure: string, kind: GrowthKind) {
    const at = measureDate(baby, kind);
    return measure && differenceInMonth(at) >= MONTHS_TRUE ? `${measure}\n(${formatDate(at, 'MMM YYYY')})` : measure;
  }
  const { height, weight } = measuresOf(baby.growthDetails, units);
  return (
    <Face background="baby_card_bg">
      <View style={styles.top}>
        <CustomText {...type.value} color={colors.primary} numberOfLines={1} style={styles.title}>
          {text('emergencyContact')}
        </CustomText>
        {turn ?? <CustomText {...type.caption}>{webAddress}</CustomText>}
      </View>
      <View style={styles.columns}>
        <Photo baby={baby} width={RfW(88)} height={RfW(104)} />
        <View style={styles.facts}>
          <View style={styles.whole}>
            <CaptionValue caption="nameCaps" told={fullName(baby)} lines={2} />
          </View>
          <CaptionValue caption="dateOfBirthCaps" told={formatDate(birthOf(baby))} />
          <CaptionValue caption="bloodGroupCaps" told={baby.bloodGroup} />
          <CaptionValue caption="heightCaps" told={dated(height, 'height')} />
          <CaptionValue caption="weightCaps" told={dated(weight, 'weight')} />
        </View>
      </View>
      <People caption="parentsCaps" people={parents} />
      <CaptionValue caption="addressCaps" told={addressOf(parents)} lines={2} />
    </Face>
  );
}

/** What anybody who cares for the baby in an emergency must know. */
export const BackFace = ({ info, turn }: IdCardProps & { turn?: ReactNode }) => (
  <Face background="backbaby_card_bg">
    <View style={styles.top}>
      <View style={styles.title}>
        <CaptionValue caption="allergiesCaps" told={info.allergies.join(', ')} isLarge />
      </View>
      {turn}
    </View>
    <CaptionValue caption="medicationsCaps" told={info.medicines.join(', ')} isLarge />
    <People caption="emergencyContactsCaps" people={info.contacts} />
  </Face>
);

/** The portrait card that hangs on a bag. */
export function ChildCard({ baby, info: { parents } }: IdCardProps) {
  return (
    <Face background="child_idcard_bg" style={styles.child}>
      <CustomText {...type.value} color={colors.primary}>
        {text('childIdentificationCard')}
      </CustomText>
      <Photo baby={baby} width={RfW(92)} height={RfW(92)} />
      <ChildLine value={fullName(baby)} isLarge />
      {!!baby.bloodGroup && <ChildLine value={text('bloodGroupType', { bloodGroup: baby.bloodGroup })} />}
      <ChildLine value={addressOf(parents)} />
      <ChildLine value={text('emergencyContactCaps')} isLarge />
      {two(parents).map(({ id, name, phoneNumber }) => (
        <ChildLine key={id} value={[name, phoneText(phoneNumber)].filter(Boolean).join('\n')} />
      ))}
    </Face>
  );
}

const ChildLine = ({ value, isLarge }: { value?: string; isLarge?: boolean }) => (
  <CustomText
    fontFamily={isLarge ? fonts.fontSemibold : fonts.fontRegular}
    fontSize={responsiveFontSize(isLarge ? 15 : 12.5)}
    color={colors.secondary}
    style={styles.centred}
  >
    {value || '-'}
  </CustomText>
);

const styles = StyleSheet.create({
  face: {
    flexGrow: 1,
    minHeight: RfW(230),
    padding: RfW(14),
    gap: RfW(8),
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: tones.tint, // until the picture is there
  },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: RfW(8), minHeight: 30 },
  title: { flex: 1 },
  columns: { flexDirection: 'row', gap: RfW(12) },
  facts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: RfW(16), rowGap: RfW(6) },
  whole: { width: '100%' },
  cell: { minWidth: RfW(84) },
  person: { flexDirection: 'row', flexWrap: 'wrap', columnGap: RfW(12), justifyContent: 'space-between' },
  name: { flexShrink: 1 },
  photo: { borderRadius: 14, overflow: 'hidden' },
  child: {
    width: RfW(250),
    minHeight: RfW(370),
    alignSelf: 'center',
    alignItems: 'center',
    gap: RfW(10),
    paddingVertical: RfW(20),
  },
  centred: { textAlign: 'center' },
});

import type { Baby } from '@contract/types';
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { CONFIG } from '@/foundation/config';
import { formatDate } from '@/foundation/dates';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfW, responsiveFontSize } from '@/foundation/theme';
import { babyPhoto } from './BabyPhoto';
import type { EmergencyInfo } from './emergencyInfo';
import { measuresOf } from './measures';

export interface IdCardProps {
  baby: Baby;
  info: EmergencyInfo;
}

const text = (key: string, values?: Record<string, string>) => localize(`baby.babyIdentificationCard.${key}`, values);
const fullName = ({ firstName, lastName }: Baby) => [firstName, lastName].filter(Boolean).join(' ');
/** More than two don't fit. */
const two = (lines: (string | undefined)[]) => lines.filter(Boolean).slice(0, 2) as string[];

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

interface CaptionValueProps {
  caption: string;
  values: (string | undefined)[];
  lines?: number;
}

/** "-" for what nobody has told. */
const CaptionValue = ({ caption, values, lines = 1 }: CaptionValueProps) => {
  const shown = two(values);
  return (
    <View style={styles.cell}>
      <CustomText {...type.caption} fontSize={responsiveFontSize(10)} numberOfLines={1}>
        {text(caption)}
      </CustomText>
      {(shown.length ? shown : ['-']).map((value) => (
        <CustomText key={value} {...type.value} fontSize={responsiveFontSize(12.5)} numberOfLines={lines}>
          {value}
        </CustomText>
      ))}
    </View>
  );
};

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

export const webAddress = CONFIG.BASE_WEB_URL.replace(/^https?:\/\//, '');

/** Who the baby is and whom to call. */
export function FrontFace({ baby, info: { parents }, turn }: IdCardProps & { turn?: ReactNode }) {
  const units = useSelector(defaultUnitsSelector);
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
        <View style={styles.column}>
          <CaptionValue caption="nameCaps" values={[fullName(baby)]} />
          <CaptionValue caption="bloodGroupCaps" values={[baby.bloodGroup]} />
          <CaptionValue caption="parentsCaps" values={parents.map(({ name }) => name)} />
        </View>
        <View style={styles.column}>
          <CaptionValue caption="dateOfBirthCaps" values={[formatDate(baby.dob)]} />
          <View style={styles.pair}>
            <CaptionValue caption="heightCaps" values={[height]} />
            <CaptionValue caption="weightCaps" values={[weight]} />
          </View>
          <CaptionValue caption="phoneNumberCaps" values={parents.map(({ phoneNumber }) => phoneNumber)} />
        </View>
      </View>
      <CaptionValue caption="addressCaps" values={[parents[0]?.address]} lines={2} />
    </Face>
  );
}

/** What anybody who cares for the baby in an emergency must know. */
export const BackFace = ({ info, turn }: IdCardProps & { turn?: ReactNode }) => (
  <Face background="backbaby_card_bg">
    {turn && <View style={styles.top}>{turn}</View>}
    <CaptionValue caption="allergiesCaps" values={[info.allergies.join(', ')]} lines={3} />
    <CaptionValue caption="medicationsCaps" values={[info.medicines.join(', ')]} lines={3} />
    <CaptionValue
      caption="emergencyContactsCaps"
      values={info.contacts.map(({ name, phoneNumber }) => [name, phoneNumber].filter(Boolean).join(' - '))}
    />
  </Face>
);

/** The portrait card that hangs on a bag. */
export function ChildCard({ baby, info: { parents } }: IdCardProps) {
  const names = two(parents.map(({ name }) => name)).join(' & ');
  const numbers = two(parents.map(({ phoneNumber }) => phoneNumber));
  return (
    <Face background="child_idcard_bg" style={styles.child}>
      <CustomText {...type.value} color={colors.primary}>
        {text('childIdentificationCard')}
      </CustomText>
      <Photo baby={baby} width={RfW(92)} height={RfW(92)} />
      <ChildLine value={fullName(baby)} isLarge />
      {!!baby.bloodGroup && <ChildLine value={text('bloodGroupType', { bloodGroup: baby.bloodGroup })} />}
      <ChildLine value={parents[0]?.address} />
      <ChildLine value={text('emergencyContactCaps')} isLarge />
      <ChildLine value={`${text('parentsCaps')}: ${names || '-'}`} />
      <ChildLine value={`${text('contactNumbersCaps')}: ${numbers.join('\n') || '-'}`} />
    </Face>
  );
}

const ChildLine = ({ value, isLarge }: { value?: string; isLarge?: boolean }) => (
  <CustomText
    fontFamily={isLarge ? fonts.fontSemibold : fonts.fontRegular}
    fontSize={responsiveFontSize(isLarge ? 15 : 12.5)}
    color={colors.secondary}
    numberOfLines={2}
    style={styles.centred}
  >
    {value || '-'}
  </CustomText>
);

export const Captured = ({ ref, children }: { ref: Ref<View>; children: ReactNode }) => (
  <View ref={ref} collapsable={false} style={styles.captured}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  face: {
    minHeight: RfW(230),
    padding: RfW(14),
    gap: RfW(8),
    borderRadius: 18,
    overflow: 'hidden',
  },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', minHeight: 30 },
  title: { flex: 1 },
  columns: { flexDirection: 'row', gap: RfW(12) },
  column: { flex: 1, gap: RfW(6) },
  pair: { flexDirection: 'row', gap: RfW(10) },
  cell: { flexShrink: 1 },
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
  captured: { gap: RfW(12), backgroundColor: colors.white },
});

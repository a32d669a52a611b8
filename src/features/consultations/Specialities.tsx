import type { ConsultationSpeciality } from '@contract/consultations';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Touch } from '@/components/buttons/Touch';
import { Strip } from '@/components/layout/Strip';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Disc } from '@/components/pictures/Disc';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Skeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { expertiseText } from '@/features/doctors/doctor';
import { localize } from '@/foundation/texts';
import { colors, fonts, LETTER_SCALE, RfH, RfW, tones } from '@/foundation/theme';
import { recommendedSpeciality } from './recommend';
import { feeText } from './standing';
import type { QuestionForm } from './useQuestionForm';

const priceOf = ({ metaData: { isFree, consultationFee, currency } }: ConsultationSpeciality) =>
  isFree ? localize('askanExpert.free') : feeText({ fee: consultationFee, currency });

const Price = ({ of }: { of: ConsultationSpeciality }) => (
  <CustomText {...type.caption} fontFamily={fonts.fontMedium} color={of.metaData.isFree ? tones.good : colors.primary}>
    {priceOf(of)}
  </CustomText>
);

/** Free ones first, each group in the order of the server. */
const inOrder = (specialities: ConsultationSpeciality[]) =>
  [...specialities].sort(
    (one, other) => Number(other.metaData.isFree) - Number(one.metaData.isFree) || one.order - other.order,
  );

/** Whom one can ask, and what it costs. */
export function DoctorSpecialityList({ form: { specialities, values, pick } }: { form: QuestionForm }) {
  const { data, hasFailed, reload } = specialities;
  if (!data) return hasFailed ? <LoadFailed onRetry={reload} /> : <Skeleton bones={[{ height: RfH(128) }]} />;
  return (
    <View role="radiogroup" aria-label={localize('askanExpert.select_specialty')}>
      <Strip>
        {inOrder(data).map((speciality) => {
          const isOn = speciality.slug === values.picked;
          return (
            <Touch
              key={speciality.slug}
              role="radio"
              aria-checked={isOn}
              label={`${expertiseText(speciality.slug)}, ${priceOf(speciality)}`}
              onPress={() => pick(speciality.slug)}
              style={styles.speciality}
            >
              <Disc size={64} color={colors.white} style={[styles.circle, isOn && styles.on]}>
                <CustomImage image={images[speciality.slug]} width={34} />
              </Disc>
              <CustomText {...type.quiet} color={isOn ? colors.primary : colors.secondary} style={styles.name}>
                {expertiseText(speciality.slug)}
              </CustomText>
              <Price of={speciality} />
            </Touch>
          );
        })}
      </Strip>
    </View>
  );
}

/** The doctor whom the parent has picked, and the one who fits the symptoms better. */
export const RecommendedSpecialtyList = ({ form: { offered, values, set } }: { form: QuestionForm }) => (
  <View role="radiogroup" aria-label={localize('askanExpert.checkAndSend')} style={styles.list}>
    {offered.map((speciality) => {
      const isOn = speciality.slug === values.chosen;
      return (
        <Touch
          key={speciality.slug}
          role="radio"
          aria-checked={isOn}
          onPress={() => set({ chosen: speciality.slug })}
          style={[styles.row, isOn && styles.on]}
        >
          <CustomImage image={images[speciality.slug]} width={40} />
          <View style={styles.words}>
            <CustomText {...type.value}>{expertiseText(speciality.slug)}</CustomText>
            <CustomText {...type.quiet}>{speciality.description}</CustomText>
            {offered.length > 1 && speciality.slug === recommendedSpeciality(values.symptoms) && (
              <CustomText {...type.caption} color={colors.primary} fontFamily={fonts.fontMedium}>
                {localize('askanExpert.recommended')}
              </CustomText>
            )}
          </View>
          <Price of={speciality} />
        </Touch>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  speciality: { width: RfW(92) * LETTER_SCALE, alignItems: 'center', gap: RfH(4) },
  circle: { borderWidth: 1.5, borderColor: tones.edge },
  on: { borderColor: colors.primary, backgroundColor: tones.tint },
  name: { textAlign: 'center' },
  list: { gap: RfH(12) },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: RfW(14),
    padding: RfW(16),
    borderRadius: RfH(16),
    borderWidth: 1.5,
    borderColor: tones.edge,
    backgroundColor: colors.white,
  },
  words: { flex: 1, minWidth: 130 * LETTER_SCALE, gap: RfH(2) },
});

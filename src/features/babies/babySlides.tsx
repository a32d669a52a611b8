import { GENDER } from '@contract/codes';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Touch } from '@/components/buttons/Touch';
import { ListCardWithRadioButtonComponent } from '@/components/choices/ListCardWithRadioButtonComponent';
import { CustomDatePicker } from '@/components/dates/CustomDatePicker';
import { AmountBoxes, UnitSwitch } from '@/components/entries/AmountBoxes';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { genderList } from '@/foundation/config';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { leadsOn } from '@/platform/place';
import { BabyProfileSelect } from './BabyProfileSelect';
import { BIRTH_UNITS, type BirthField, cameEarly, measureUnit } from './birth';
import type { BabyFormState } from './useBabyForm';

interface SlideProps {
  form: BabyFormState;
  /** The slide in front, of all those that are drawn. */
  isCurrent: boolean;
  /** The answer itself goes on to the next question. */
  onNext: () => void;
}

const GENDERS = { [GENDER.FEMALE]: images.active_female, [GENDER.MALE]: images.active_male };

const GenderSlide = ({ form, onNext }: SlideProps) => (
  <View role="radiogroup" style={styles.genders} {...leadsOn}>
    {genderList.map(({ value, translationKey }) => (
      <Touch
        key={value}
        role="radio"
        aria-checked={form.values.gender === value}
        onPress={() => {
          form.set({ gender: value });
          onNext();
        }}
        style={[styles.gender, form.values.gender === value && styles.chosen]}
      >
        <CustomImage image={GENDERS[value]} width={RfH(56)} />
        <CustomText {...type.section}>{localize(translationKey)}</CustomText>
      </Touch>
    ))}
  </View>
);

const NameSlide = ({ form, isCurrent, onNext }: SlideProps) => (
  <CustomTextInput
    label={localize('label.enterName')}
    value={form.values.firstName}
    onChangeText={(firstName) => form.set({ firstName })}
    autoCapitalize="words"
    autoComplete="off"
    maxLength={100}
    returnKeyType="next"
    onSubmitEditing={onNext}
    autoFocus={isCurrent}
  />
);

const BirthSlide = ({ form, isCurrent }: SlideProps) => (
  <CustomDatePicker
    label={localize('onBoarding.selectDateAndTime')}
    value={form.values.dob}
    onChange={(date) => form.set({ dob: date.toISOString() })}
    mode="datetime"
    maximumDate="now"
    isAsked={isCurrent && !form.values.dob}
  />
);

const GestationSlide = ({ form: { values, set }, onNext }: SlideProps) => (
  <View style={styles.answers}>
    <View role="radiogroup" style={styles.answers}>
      {PRETERM.map(({ value, title, subTitle }) => (
        <ListCardWithRadioButtonComponent
          key={title}
          title={localize(title)}
          subTitle={localize(subTitle)}
          isSelected={values.isBornPreTerm === value}
          onPress={() => set(cameEarly(value, values))}
        />
      ))}
    </View>
    <CustomText {...type.section} role="heading">
      {localize('onBoarding.atHowManyWeeksDidYouDeliverYourBaby')}
    </CustomText>
    <AmountBoxes
      value={{ first: values.days, second: values.weeks }}
      onChange={({ first, second }) => set({ days: first, weeks: second })}
      pair="weeks"
      unit={localize('baby.days')}
      autoFocus={false}
      onSubmitEditing={onNext}
      placeholder="0"
      maxLength={2}
    />
  </View>
);

const PRETERM = [
  { value: true, title: 'onBoarding.yesBabyWasBornEarly', subTitle: 'onBoarding.thebabyWasDeliveredBefor37Weeks' },
  {
    value: false,
    title: 'onBoarding.noBabyWasBornAtFullTerm',
    subTitle: 'onBoarding.thebabyWasDeliveredAtOrAfter37Weeks',
  },
];
const DELIVERIES = [
  { value: true, title: 'onBoarding.normalDelivery', subTitle: 'onBoarding.babyWasBornThroughNormalVaginalDelivery' },
  { value: false, title: 'onBoarding.cesareanSection', subTitle: 'onBoarding.babyWasBornThroughCesarean' },
];

const DeliverySlide = ({ form: { values, set } }: SlideProps) => (
  <View role="radiogroup" style={styles.answers}>
    {DELIVERIES.map(({ value, title, subTitle }) => (
      <ListCardWithRadioButtonComponent
        key={title}
        title={localize(title)}
        subTitle={localize(subTitle)}
        isSelected={values.isNormalDelivery === value}
        onPress={() => set({ isNormalDelivery: value })}
      />
    ))}
  </View>
);

interface MeasureSlideProps extends SlideProps {
  measure: 'weight' | 'height';
}

function MeasureSlide({ measure, form: { values, set }, isCurrent, onNext }: MeasureSlideProps) {
  const value = values[measure];
  const { unit, pair, below } = measureUnit(measure, value);
  return (
    <View style={styles.answers}>
      <AmountBoxes
        key={unit}
        value={value}
        onChange={(typed) => set({ [measure]: { ...value, ...typed } })}
        pair={pair}
        unit={unit}
        decimals
        below={below}
        autoFocus={isCurrent}
        onSubmitEditing={onNext}
        placeholder="0"
        maxLength={7}
      />
      <UnitSwitch
        units={BIRTH_UNITS[measure].map((known) => known.unit)}
        unitIndex={value.unitIndex}
        onChange={(unitIndex) => set({ [measure]: { first: '', second: '', unitIndex } })}
      />
    </View>
  );
}

const WeightSlide = (props: SlideProps) => <MeasureSlide measure="weight" {...props} />;
const HeightSlide = (props: SlideProps) => <MeasureSlide measure="height" {...props} />;

const PhotoSlide = ({ form }: SlideProps) => (
  <View style={styles.photo}>
    <BabyProfileSelect
      photo={form.photo}
      attchmentRespons={form.setPhoto}
      uploadRunning={form.setUploading}
      size={RfH(150)}
    />
    <CustomText {...type.quiet}>{localize('onBoarding.clickToAddImage')}</CustomText>
  </View>
);

/** The questions about a first baby, one at a time; `field` is what `form.check` looks at before the next one. */
export const babySlides: { field?: BirthField; Slide: ComponentType<SlideProps> }[] = [
  { Slide: GenderSlide },
  { field: 'firstName', Slide: NameSlide },
  { field: 'dob', Slide: BirthSlide },
  { field: 'weeks', Slide: GestationSlide },
  { Slide: DeliverySlide },
  { field: 'weight', Slide: WeightSlide },
  { field: 'height', Slide: HeightSlide },
  { Slide: PhotoSlide },
];

const styles = StyleSheet.create({
  genders: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: RfW(20) },
  gender: {
    width: RfW(140),
    height: RfW(140),
    borderRadius: RfW(70),
    borderWidth: 1,
    borderColor: tones.edge,
    backgroundColor: colors.white,
    boxShadow: `0 10px 24px ${tones.tint}`,
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfH(8),
  },
  chosen: { borderColor: colors.primary, backgroundColor: colors.containerColor },
  answers: { gap: RfH(14) },
  photo: { alignItems: 'center', gap: RfH(14) },
});

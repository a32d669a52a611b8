import type { BabyName } from '@contract/babyNames';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { babyGenderAndGenderIconByGenderValue } from '@/foundation/activity';
import { navigate } from '@/foundation/navigation';
import { fonts, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { NameHeart } from './NameHeart';

/** ["Aa", "rav"] is spoken (Aa-rav). */
export const spoken = ({ syllable }: BabyName) => (syllable.length ? `(${syllable.join('-')})` : '');

/** A name among others. */
export const BabyNamesCard = memo(function BabyNamesCard({ item }: { item: BabyName }) {
  const { gender, genderIcon } = babyGenderAndGenderIconByGenderValue(item.genderValue);
  const about = [item.meaning, item.origins.map(({ name }) => name).join(', ')].filter(Boolean).join('\u00a0· ');
  return (
    <View style={styles.row}>
      <Touch
        role="link"
        label={[item.name, gender, about].join(', ')}
        onPress={() => navigate('BABY_NAMES_DETAILS', { babySlug: item.slug })}
        style={styles.name}
      >
        <CustomImage image={genderIcon} width={RfH(26)} />
        <View style={styles.words}>
          <View style={styles.title}>
            <CustomText {...type.section} fontSize={responsiveFontSize(20)} fontFamily={fonts.fontSemibold}>
              {item.name}
            </CustomText>
            <CustomText {...type.quiet}>{spoken(item)}</CustomText>
          </View>
          <CustomText {...type.quiet}>{about}</CustomText>
        </View>
      </Touch>
      <NameHeart name={item} />
    </View>
  );
});

export const Separator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: RfW(14), paddingRight: RfW(4) },
  name: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(12),
    minHeight: RfH(66),
    paddingVertical: RfH(10),
  },
  words: { flex: 1, gap: 2 },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: RfW(8) },
  separator: { height: 1, marginHorizontal: RfW(14), backgroundColor: tones.separator },
});

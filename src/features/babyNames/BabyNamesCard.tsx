import type { BabyName } from '@contract/babyNames';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { FavouriteButton } from '@/components/buttons/FavouriteButton';
import { Touch } from '@/components/buttons/Touch';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { babyGenderAndGenderIconByGenderValue } from '@/foundation/activity';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { fonts, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';

interface BabyNamesCardProps {
  item: BabyName;
  isFavourite: boolean;
  onHeart: (name: BabyName, isLiked: boolean) => void;
}

/** ["Aa", "rav"] is spoken (Aa-rav). */
export const spoken = ({ syllable }: BabyName) => (syllable.length ? `(${syllable.join('-')})` : '');

/** A name among others. */
export const BabyNamesCard = memo(function BabyNamesCard({ item, isFavourite, onHeart }: BabyNamesCardProps) {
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
      <FavouriteButton
        isOn={isFavourite}
        label={localize('baby.babyNames.favourite', { name: item.name })}
        onPress={() => onHeart(item, !isFavourite)}
      />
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

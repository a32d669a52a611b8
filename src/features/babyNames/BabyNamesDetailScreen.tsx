import type { BabyName } from '@contract/babyNames';
import { StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { FormRows } from '@/components/layout/FormRows';
import { Screen } from '@/components/layout/Screen';
import { useParams } from '@/components/navigation';
import { CustomImage } from '@/components/pictures/CustomImage';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { babyGenderAndGenderIconByGenderValue } from '@/foundation/activity';
import { CONFIG } from '@/foundation/config';
import { navigate } from '@/foundation/navigation';
import { useQuery } from '@/foundation/store/useQuery';
import { currentLanguage, localize } from '@/foundation/texts';
import { RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { spoken } from './BabyNamesCard';
import { getBabyNameDetails } from './calls';
import { NameHeart } from './NameHeart';

/** Everything about one name. */
export default function BabyNamesDetailScreen() {
  const { babySlug } = useParams<'BABY_NAMES_DETAILS'>();
  const { data, isLoading, isGone, reload } = useQuery(getBabyNameDetails, babySlug ? { slug: babySlug } : undefined);
  const name = data?.babyName;
  const readMore = ({ slug }: BabyName) =>
    navigate('CommonWebView', {
      title: localize('baby.babyNames.babyNamesDetails'),
      uri: `${CONFIG.BASE_WEB_URL}/${currentLanguage()}/baby-names/${encodeURIComponent(slug)}`,
    });
  const waiting = () =>
    isLoading ? (
      <ListViewSkeleton lines={9} height={RfH(52)} />
    ) : (
      <LoadFailed isGone={isGone || !babySlug} onRetry={reload} />
    );
  return (
    <Screen
      header={<CustomHeader titleText={localize('baby.babyNames.babyNamesDetails')} />}
      footer={
        name && (
          <RoundedButton look="outline" title={localize('baby.babyNames.readMore')} onPress={() => readMore(name)} />
        )
      }
    >
      {name ? (
        <>
          <View style={styles.head}>
            <CustomImage image={babyGenderAndGenderIconByGenderValue(name.genderValue).genderIcon} width={RfH(40)} />
            <View style={styles.words}>
              <CustomText {...type.page} fontSize={responsiveFontSize(34)} role="heading" aria-level={1}>
                {name.name}
              </CustomText>
              <CustomText {...type.quiet}>{spoken(name)}</CustomText>
            </View>
            <NameHeart name={name} />
          </View>
          <FormRows rows={factsOf(name).map(([label, value]) => ({ key: label, label: localize(label), value }))} />
        </>
      ) : (
        waiting()
      )}
    </Screen>
  );
}

const namesOf = (entries: { name: string }[]) => entries.map(({ name }) => name).join(', ');

const factsOf = (name: BabyName) =>
  (
    [
      ['baby.babyNames.meaning', name.meaning],
      ['profile.gender', babyGenderAndGenderIconByGenderValue(name.genderValue).gender],
      ['baby.babyNames.religion', namesOf(name.religions)],
      ['baby.babyNames.origin', namesOf(name.origins)],
      ['baby.babyNames.syllable', name.syllableCount],
      ['baby.babyNames.characters', name.characterCount],
      ['baby.babyNames.spell', name.spell],
      ['baby.babyNames.phonetic', name.phonetic],
      ['baby.babyNames.pythagorean', name.pythagoreanNumerology],
      ['baby.babyNames.numerologyIndianVedic', name.indianNumerology],
      ['baby.babyNames.numerologyNakshatraBirthStar', name.nakshatra?.name],
      ['baby.babyNames.rasi', name.rashi],
    ] as const
  ).map(([label, value]) => [label, String(value || '-')] as const);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: RfW(14) },
  words: { flex: 1 },
});

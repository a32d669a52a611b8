import { ScrollView, StyleSheet, View } from 'react-native';
import { Choices } from '@/components/choices/Choices';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { activityVisual } from '@/features/activities/visual';
import { localize } from '@/foundation/texts';
import { RfW } from '@/foundation/theme';
import { activityOrFeedName, isFeed } from './names';

interface FilterProps {
  activities: string[];
  /** None: all of them show. */
  chosen: string[];
  onChange: (chosen: string[]) => void;
}

const ALL = '';

/** Which activities show, in a strip that scrolls: how many are chosen stands below it, as some are out of sight. */
export function Filter({ activities, chosen, onChange }: FilterProps) {
  const items = activities.map((slug) => {
    const of = isFeed(slug) ? { activityType: 'feeding', feeding: { feedType: slug } } : slug;
    return {
      value: slug,
      title: activityOrFeedName(slug),
      picture: <CustomImage image={activityVisual(of).picture} width={20} />,
    };
  });
  function press(slug: string) {
    if (slug === ALL) onChange([]);
    else onChange(chosen.includes(slug) ? chosen.filter((one) => one !== slug) : [...chosen, slug]);
  }
  return (
    <View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
        <Choices
          multiple
          label={localize('analytics.filter')}
          items={[{ value: ALL, title: localize('common.all') }, ...items]}
          isOn={(slug) => (slug === ALL ? !chosen.length : chosen.includes(slug))}
          onPress={press}
          style={styles.row}
        />
      </ScrollView>
      {chosen.length > 0 && (
        <CustomText {...type.caption} aria-live="polite">
          {localize('label.selectedOutOf', { chosen: chosen.length, count: activities.length })}
        </CustomText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginHorizontal: -RfW(16) }, // to the edges of the screen
  row: { flexWrap: 'nowrap', paddingHorizontal: RfW(16), paddingVertical: 3 },
});

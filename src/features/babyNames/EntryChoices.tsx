import type { MetaItem } from '@contract/babyNames';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { Card } from '@/components/layout/Card';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Disc } from '@/components/pictures/Disc';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { CONFIG } from '@/foundation/config';
import { isMeant } from '@/foundation/helpers';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { colors, LETTER_SCALE, RfH, RfW, tones } from '@/foundation/theme';
import { ChoicesPage } from './ChoicesPage';
import { getBabyNameMetaInfo } from './calls';
import { type BabyNameFilterRecord, entriesOf } from './filters';

interface EntryChoicesProps {
  kind: 'origin' | 'religion' | 'nakshatra' | 'rashi';
  onPick: (filter: BabyNameFilterRecord) => void;
}

/** One of what the server knows names by. */
export function EntryChoices({ kind, onPick }: EntryChoicesProps) {
  const { data, isLoading, reload } = useQuery(getBabyNameMetaInfo, {});
  const [text, setText] = useState('');
  const wanted = text.trim();
  const found = entriesOf(data ?? [], kind).filter(({ name, slug }) => isMeant(wanted, name, slug));
  const pick = ({ slug }: MetaItem) => onPick({ [kind]: slug });

  const body = () => {
    if (!data) return isLoading ? <ListViewSkeleton lines={6} height={RfH(48)} /> : <LoadFailed onRetry={reload} />;
    if (!found.length) {
      return (
        <CustomText {...type.quiet} role="status" style={styles.nothing}>
          {localize('common.nothingFound')}
        </CustomText>
      );
    }
    if (kind === 'religion' || kind === 'rashi') return <Icons entries={found} onPress={pick} />;
    if (wanted) return <Rows entries={found} onPress={pick} />;
    return (
      <>
        <Rows title="baby.babyNames.popular" entries={found.filter(({ popular }) => popular)} onPress={pick} />
        <Rows title={`baby.babyNames.${kind}List`} entries={found.filter(({ popular }) => !popular)} onPress={pick} />
      </>
    );
  };
  return (
    <View style={styles.page}>
      <CustomSearch value={text} onChangeText={setText} style={styles.search} />
      <ChoicesPage>{body()}</ChoicesPage>
    </View>
  );
}
interface ShownProps {
  title?: string;
  entries: MetaItem[];
  onPress: (entry: MetaItem) => void;
}

const Rows = ({ title, entries, onPress }: ShownProps) =>
  entries.length > 0 && (
    <View style={styles.part}>
      {title && (
        <CustomText {...type.section} role="heading">
          {localize(title)}
        </CustomText>
      )}
      <Card style={styles.rows}>
        {entries.map((entry, at) => (
          <Touch key={entry.slug} onPress={() => onPress(entry)} style={[styles.row, at > 0 && styles.line]}>
            <CustomText {...type.body}>{entry.name}</CustomText>
          </Touch>
        ))}
      </Card>
    </View>
  );

const iconOf = (slug: string) => `${CONFIG.BASE_WEB_URL}/media/icons/babynames/religion-${slug}.png`;

const Icons = ({ entries, onPress }: ShownProps) => (
  <View style={styles.icons}>
    {entries.map((entry) => (
      <Touch key={entry.slug} onPress={() => onPress(entry)} style={styles.icon}>
        <Disc size={RfH(66)}>
          <CustomImage image={iconOf(entry.slug)} width={RfH(38)} />
        </Disc>
        <CustomText {...type.quiet} color={colors.secondary} style={styles.under}>
          {entry.name}
        </CustomText>
      </Touch>
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  search: { marginHorizontal: RfW(16), marginBottom: RfH(12) },
  part: { gap: RfH(10) },
  rows: { paddingVertical: 0 },
  row: { minHeight: RfH(52), justifyContent: 'center', paddingVertical: RfH(8) },
  line: { borderTopWidth: 1, borderTopColor: tones.separator },
  icons: { flexDirection: 'row', flexWrap: 'wrap', rowGap: RfH(18), columnGap: RfW(8) },
  icon: { flexGrow: 1, flexBasis: 96 * LETTER_SCALE, alignItems: 'center', gap: RfH(8) },
  under: { textAlign: 'center' },
  nothing: { textAlign: 'center', paddingVertical: RfH(24) },
});

import type { MetaItem } from '@contract/babyNames';
import { NAME_GENDER } from '@contract/codes';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { Card } from '@/components/layout/Card';
import { CustomImage } from '@/components/pictures/CustomImage';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { CONFIG } from '@/foundation/config';
import { searchByText } from '@/foundation/helpers';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { colors, LETTER_SCALE, RfH, RfW, SCREEN_WIDTH, tones } from '@/foundation/theme';
import { getBabyNameMetaInfo } from './calls';
import { ALPHABET, type BabyNameFilterRecord, entriesOf, NUMBERS } from './filters';

/** What names can be chosen by, and the title under which that is asked. */
export const KINDS = {
  girlName: 'baby.babyNames.girlName',
  boyName: 'baby.babyNames.boyName',
  origin: 'baby.babyNames.selectOrigin',
  religion: 'baby.babyNames.selectReligion',
  nakshatra: 'baby.babyNames.selectNakshatra',
  rashi: 'baby.babyNames.selectRashi',
  numerology: 'baby.babyNames.numerology',
} as const;
export type KindKey = keyof typeof KINDS;
type ListKey = 'origin' | 'religion' | 'nakshatra' | 'rashi';

interface NameChoicesProps {
  kind: KindKey;
  onPick: (filter: BabyNameFilterRecord) => void;
}

export function NameChoices({ kind, onPick }: NameChoicesProps) {
  if (kind === 'girlName' || kind === 'boyName') return <Letters isGirls={kind === 'girlName'} onPick={onPick} />;
  if (kind === 'numerology') {
    return (
      <Page>
        <Cells
          title={localize('baby.babyNames.findBabyNamesBasedOnIndianNumerology')}
          items={NUMBERS}
          onPress={(number) => onPick({ indian_numerology: number })}
        />
      </Page>
    );
  }
  return <Entries kind={kind} onPick={onPick} />;
}

const Page = ({ children }: { children: ReactNode }) => (
  <ScrollView
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
    style={styles.list}
    contentContainerStyle={styles.content}
  >
    {children}
  </ScrollView>
);

// Letters and numbers

interface LettersProps extends Pick<NameChoicesProps, 'onPick'> {
  isGirls: boolean;
}

function Letters({ isGirls, onPick }: LettersProps) {
  const gender = isGirls ? NAME_GENDER.GIRL : NAME_GENDER.BOY;
  const whose = isGirls ? 'Girl' : 'Boy';
  return (
    <Page>
      <Cells
        title={localize(`baby.babyNames.baby${whose}NamesStartingWith`)}
        items={ALPHABET}
        onPress={(alpha) => onPick({ alpha, position: 'starting', gender })}
      />
      <Cells
        title={localize(`baby.babyNames.baby${whose}NamesEndingWith`)}
        items={ALPHABET}
        onPress={(alpha) => onPick({ alpha, position: 'ending', gender })}
      />
    </Page>
  );
}

interface CellsProps<Item> {
  title: string;
  items: readonly Item[];
  onPress: (item: Item) => void;
}

const Cells = <Item extends string | number>({ title, items, onPress }: CellsProps<Item>) => (
  <View style={styles.part}>
    <CustomText {...type.section} role="heading">
      {title}
    </CustomText>
    <View style={styles.cells}>
      {items.map((item) => (
        <Touch key={item} label={`${title} ${item}`} onPress={() => onPress(item)} style={styles.cell}>
          <CustomText {...type.value}>{item}</CustomText>
        </Touch>
      ))}
    </View>
  </View>
);

// What the server knows

interface EntriesProps extends Pick<NameChoicesProps, 'onPick'> {
  kind: ListKey;
}

function Entries({ kind, onPick }: EntriesProps) {
  const { data, isLoading, reload } = useQuery(getBabyNameMetaInfo, {});
  const [text, setText] = useState('');
  const all = entriesOf(data ?? [], kind);
  const wanted = text.trim();
  const found = all.filter(
    (entry) => searchByText([entry], wanted).length || searchByText([entry], wanted, 'name').length,
  );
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
        <Rows title="baby.babyNames.popular" entries={all.filter(({ popular }) => popular)} onPress={pick} />
        <Rows title={`baby.babyNames.${kind}List`} entries={all.filter(({ popular }) => !popular)} onPress={pick} />
      </>
    );
  };
  return (
    <View style={styles.list}>
      <CustomSearch value={text} onChangeText={setText} style={styles.search} />
      <Page>{body()}</Page>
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
        <View style={styles.disc}>
          <CustomImage image={iconOf(entry.slug)} width={RfH(38)} />
        </View>
        <CustomText {...type.quiet} color={colors.secondary} style={styles.under}>
          {entry.name}
        </CustomText>
      </Touch>
    ))}
  </View>
);

/** Letters fill the width of the page, each with room for a thumb. */
const GAP = 8;
const ROOM = SCREEN_WIDTH - 2 * RfW(16);
const IN_ROW = Math.floor((ROOM + GAP) / (46 * LETTER_SCALE + GAP));

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingHorizontal: RfW(16), paddingTop: 4, paddingBottom: RfH(28), gap: RfH(22) },
  search: { marginHorizontal: RfW(16), marginBottom: RfH(12) },
  part: { gap: RfH(10) },
  cells: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  cell: {
    width: (ROOM + GAP) / IN_ROW - GAP,
    minHeight: 48 * LETTER_SCALE,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tones.tint,
  },
  rows: { paddingVertical: 0 },
  row: { minHeight: RfH(52), justifyContent: 'center', paddingVertical: RfH(8) },
  line: { borderTopWidth: 1, borderTopColor: tones.separator },
  icons: { flexDirection: 'row', flexWrap: 'wrap', rowGap: RfH(18), columnGap: RfW(8) },
  icon: { flexGrow: 1, flexBasis: 96 * LETTER_SCALE, alignItems: 'center', gap: RfH(8) },
  disc: {
    width: RfH(66),
    height: RfH(66),
    borderRadius: RfH(33),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tones.tint,
  },
  under: { textAlign: 'center' },
  nothing: { textAlign: 'center', paddingVertical: RfH(24) },
});

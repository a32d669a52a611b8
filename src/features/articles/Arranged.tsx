import { StyleSheet, View } from 'react-native';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { SnapPages } from '@/components/layout/SnapPages';
import { Strip } from '@/components/layout/Strip';
import { chunk } from '@/foundation/helpers';
import { RfH, RfW } from '@/foundation/theme';
import { ArticleTile, type ArticleTileProps, FULL_WIDTH } from './ArticleTile';
import type { Article } from './documents';

interface Arrangement extends Pick<ArticleTileProps, 'look' | 'hasBookmark'> {
  in: 'column' | 'strip' | 'pairs';
  /** Of a tile in a strip of several. */
  width?: number;
  hidesTitle?: true;
}

const PAIRS_BESIDE: Arrangement = { in: 'pairs', look: 'beside' };
const SMALL_STRIP: Arrangement = { in: 'strip', look: 'below', width: RfW(180), hasBookmark: true };
const LIST: Arrangement = { in: 'column', look: 'beside' };

/** How the server wants the articles of a section to be shown; whatever it says else is a list. */
const ARRANGEMENTS = new Map<string | undefined, Arrangement>([
  ['popular', { in: 'strip', look: 'below', width: RfW(220) }],
  ['template1', PAIRS_BESIDE],
  ['template2', { in: 'strip', look: 'over', width: RfW(310), hidesTitle: true }],
  ['template3', PAIRS_BESIDE],
  ['template4', SMALL_STRIP],
  ['template5', SMALL_STRIP],
  ['template6', { in: 'pairs', look: 'over' }],
]);

interface ArrangedProps {
  title?: string;
  text?: string;
  template?: string;
  articles: Article[];
  screen: string;
}

/** A section of articles. Without any there is nothing, not even its title. */
export function Arranged({ title, text, template, articles, screen }: ArrangedProps) {
  const { in: place, look, hasBookmark, width, hidesTitle } = ARRANGEMENTS.get(template) ?? LIST;
  if (!articles.length) return null;
  const isOneOfMany = place === 'strip' && articles.length > 1;
  const tiles = articles.map((article) => (
    <ArticleTile
      key={article.id}
      article={article}
      look={look}
      width={isOneOfMany ? width : FULL_WIDTH}
      hasBookmark={hasBookmark}
      screen={screen}
    />
  ));
  return (
    <View style={styles.part}>
      {!!title && !hidesTitle && <SectionHeading title={title} text={text} />}
      {place === 'column' && <View style={styles.column}>{tiles}</View>}
      {place === 'strip' && <Strip>{tiles}</Strip>}
      {place === 'pairs' && (
        <SnapPages
          pages={chunk(tiles, 2).map((pair) => (
            <View key={pair[0]!.key} style={styles.column}>
              {pair}
            </View>
          ))}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ part: { gap: RfH(12) }, column: { gap: RfH(14) } });

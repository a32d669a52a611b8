import type { DocumentTypeCount } from '@contract/documents';
import { StyleSheet } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { columnWidth, tilesInRow } from '@/components/choices/Choices';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Disc } from '@/components/pictures/Disc';
import { CustomText, type as look } from '@/components/words/CustomText';
import { formatSize } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW } from '@/foundation/theme';
import type { allDocumentsTypeStatic } from './types';

const countText = (count: number) =>
  count > 0 ? `${count} ${localize(count > 1 ? 'common.files' : 'common.file')}` : localize('document.noFiles');

interface DocumentCardViewProps {
  kind: (typeof allDocumentsTypeStatic)[number];
  /** Unknown until the server has answered. */
  counted?: DocumentTypeCount;
  onPress: () => void;
}

/** A kind of documents, and how many there are. */
export const DocumentCardView = ({ kind, counted, onPress }: DocumentCardViewProps) => (
  <Touch onPress={onPress} style={[styles.tile, { backgroundColor: getColorWithOpacity(kind.color, 0.15) }]}>
    <Disc size={RfH(44)} color={colors.white} style={styles.picture}>
      <CustomImage image={kind.icon} width={RfH(26)} />
    </Disc>
    <CustomText {...look.value} numberOfLines={2}>
      {localize(kind.title)}
    </CustomText>
    <CustomText {...look.quiet} color={colors.secondary}>
      {counted ? countText(counted.count) : ' '}
    </CustomText>
    {counted?.size !== 0 && (
      <CustomText {...look.caption} color={colors.secondary}>
        {counted ? formatSize(counted.size) : ' '}
      </CustomText>
    )}
  </Touch>
);

const styles = StyleSheet.create({
  tile: {
    width: columnWidth(tilesInRow(2), 3.4),
    padding: RfW(14),
    borderRadius: RfH(16),
    gap: 2,
  },
  picture: { marginBottom: RfH(8) },
});

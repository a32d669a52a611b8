import type { Activity } from '@contract/activities';
import type { Baby } from '@contract/babies';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { Touch, TouchIf } from '@/components/buttons/Touch';
import { useDayNames } from '@/components/dates/useDayNames';
import { ImageViewer, type ViewerMedia } from '@/components/photos/ImageViewer';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { shownDate } from '@/foundation/dates';
import { thumbnailUrl } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { colors, fonts, LETTER_SCALE, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { describe, timesOf } from './describe';
import type { Piece } from './words';

interface TimelineItemProps {
  item: Activity;
  babyDetails?: Baby;
  onPress?: () => void;
  /** Larger pictures, and everything that the record says. */
  full?: boolean;
}

/** A record in words and pictures. */
export function TimelineItem({ item, babyDetails, onPress, full = false }: TimelineItemProps) {
  const units = useSelector(defaultUnitsSelector);
  const { dayName } = useDayNames();
  const [viewed, setViewed] = useState<{ media: readonly ViewerMedia[]; start?: number }>();
  const reader = { units, baby: babyDetails, full };
  const { title, lines, foods = [] } = describe(item, reader);
  const date = shownDate(item.startDate, babyDetails);
  const userName = item.updatedBy?.displayName || item.createdBy?.displayName;
  const size = RfH(full ? 64 : 48);
  return (
    <View style={styles.item}>
      <TouchIf onPress={onPress} style={styles.row}>
        <View style={styles.words}>
          <CustomText {...type.value}>{title}</CustomText>
          {lines.map((line, at) => (
            <View key={at} style={styles.line}>
              {line.map((piece, place) =>
                isMark(line[place - 1]) ? null : isMark(piece) ? (
                  <View key={place} style={styles.marked}>
                    <PieceOfLine piece={piece} />
                    <PieceOfLine piece={line[place + 1] ?? ''} />
                  </View>
                ) : (
                  <PieceOfLine key={place} piece={piece} />
                ),
              )}
            </View>
          ))}
          {!!item.notes && <CustomText {...type.quiet}>{item.notes}</CustomText>}
          {!!userName && <CustomText {...type.caption}>{localize('activity.byUserName', { userName })}</CustomText>}
        </View>
        <View>
          {full && <CustomText {...type.caption}>{dayName(date)}</CustomText>}
          <CustomText {...type.quiet} style={styles.time}>
            {timesOf(item, reader).join('\n– ')}
          </CustomText>
        </View>
      </TouchIf>
      {foods.length > 0 && (
        <View style={styles.pictures}>
          {foods.map(({ name, image }, place) => (
            <TouchIf
              key={place}
              label={name}
              onPress={image ? () => setViewed({ media: [{ url: image }] }) : undefined}
              style={styles.food}
            >
              {image ? (
                <CustomImage image={image} width={RfH(48)} fit="cover" />
              ) : (
                <CustomImage image={images['activity-feeding-solids']} width={RfH(24)} />
              )}
            </TouchIf>
          ))}
        </View>
      )}
      {!!item.images?.length && (
        <View style={styles.pictures}>
          {item.images.map((image, start) => (
            <Touch
              key={image.id}
              label={localize('document.attachment')}
              onPress={() => setViewed({ media: item.images ?? [], start })}
              style={styles.picture}
            >
              <CustomImage
                image={thumbnailUrl(image)}
                placeholder={images.noImage}
                width={size}
                fit="cover"
                style={styles.picture}
              />
            </Touch>
          ))}
        </View>
      )}
      {viewed && (
        <ImageViewer
          visible
          {...viewed}
          title={localize('document.attachment')}
          date={date}
          onClose={() => setViewed(undefined)}
        />
      )}
    </View>
  );
}

/** It stays beside the figure that follows, where a line breaks too. */
const isMark = (piece?: Piece) => typeof piece === 'object' && 'mark' in piece;

function PieceOfLine({ piece }: { piece: Piece }) {
  if (typeof piece === 'string') {
    return (
      <CustomText {...type.quiet} color={colors.secondary}>
        {piece}
      </CustomText>
    );
  }
  if ('chip' in piece) {
    return (
      <View style={styles.chip}>
        <CustomText {...type.caption} color={colors.secondary}>
          {piece.chip}
        </CustomText>
      </View>
    );
  }
  return (
    <View style={[styles.mark, piece.on && styles.markOn]}>
      <CustomText
        fontFamily={fonts.fontMedium}
        fontSize={responsiveFontSize(12)}
        color={piece.on ? colors.white : colors.secondary}
      >
        {piece.mark}
      </CustomText>
    </View>
  );
}

const MARK = 20 * LETTER_SCALE;

const styles = StyleSheet.create({
  item: { flex: 1, gap: RfH(8) },
  // Beyond its text, so that the ring of the focus doesn't touch it.
  row: {
    flexDirection: 'row',
    gap: RfW(10),
    minHeight: 44,
    margin: -RfW(6),
    padding: RfW(6),
    borderRadius: 12,
  },
  words: { flex: 1, gap: RfH(3) },
  time: { textAlign: 'right', fontVariant: ['tabular-nums'] },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: RfW(6) },
  marked: { flexDirection: 'row', alignItems: 'center', gap: RfW(6) },
  chip: { backgroundColor: tones.tint, borderRadius: 10, paddingHorizontal: RfW(8), paddingVertical: 2 },
  mark: {
    width: MARK,
    height: MARK,
    borderRadius: MARK / 2,
    borderWidth: 1,
    borderColor: tones.fieldEdge,
    backgroundColor: colors.white,
    alignItems: 'center',
    justifyContent: 'center',
  },
  markOn: { backgroundColor: colors.primary, borderColor: colors.primary },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(8) },
  picture: { borderRadius: 10 },
  food: {
    width: RfH(48),
    height: RfH(48),
    borderRadius: RfH(24),
    borderWidth: 1,
    borderColor: tones.edge,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { images, type PictureKey } from '@/assets/images';
import { IconButton } from '@/components/buttons/IconButton';
import { Card } from '@/components/layout/Card';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { useBaby } from '@/features/babies/useBaby';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW, tones } from '@/foundation/theme';
import { showToast } from '@/foundation/toast';

/** Nobody may take the figures of the example for those of a child. */
export function ExampleNote() {
  const { firstName: babyName = '' } = useBaby();
  return (
    <View style={styles.note}>
      <Icon name="info" size={20} color={tones.warning} />
      <CustomText {...type.quiet} color={colors.secondary} style={styles.words}>
        {localize('dietPlan.exampleNote', { babyName })}
      </CustomText>
    </View>
  );
}

/** In place of whatever a button would do with meals of one's own. */
export const sayExample = () => showToast({ text1: localize('dietPlan.nothingKept') });

export const AddExample = ({ title }: { title: string }) => (
  <IconButton icon="plus" label={`${localize('common.add')}: ${title}`} color={colors.primary} onPress={sayExample} />
);

interface ExampleCardProps {
  picture?: PictureKey;
  title: string;
  text?: string;
  /** At the right of the title. */
  action?: ReactNode;
  children?: ReactNode;
}

/** A card of the example, which says so itself: one may come to it without having seen the note. */
export const ExampleCard = ({ picture, title, text, action, children }: ExampleCardProps) => (
  <Card style={styles.card}>
    <View style={styles.head}>
      {picture && <CustomImage image={images[picture]} width={RfH(36)} />}
      <View style={styles.words}>
        <CustomText {...type.caption} color={colors.secondary} style={styles.mark}>
          {localize('dietPlan.example')}
        </CustomText>
        <CustomText {...type.section} role="heading">
          {title}
        </CustomText>
        {!!text && <CustomText {...type.quiet}>{text}</CustomText>}
      </View>
      {action}
    </View>
    {children}
  </Card>
);

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    gap: RfW(10),
    padding: RfW(14),
    borderRadius: RfH(14),
    backgroundColor: getColorWithOpacity(tones.warning, 0.08),
  },
  words: { flex: 1 },
  mark: {
    alignSelf: 'flex-start',
    paddingHorizontal: RfW(8),
    paddingVertical: 2,
    marginBottom: 4,
    borderRadius: 10,
    backgroundColor: getColorWithOpacity(tones.warning, 0.14),
  },
  card: { gap: RfH(14) },
  head: { flexDirection: 'row', alignItems: 'center', gap: RfW(12) },
});

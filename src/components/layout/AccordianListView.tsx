import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { capitalizeFirstLetter, toggled } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { Icon } from '../pictures/Icon';
import { CustomRenderHtml } from '../words/CustomRenderHtml';
import { CustomText, type } from '../words/CustomText';
import { Card } from './Card';

interface Entry {
  question?: string;
  title?: string;
  /** HTML, like `content`. */
  answer?: string;
  content?: string;
}

/** Questions that open to their answers. */
export function AccordianListView({ data = [] }: { data?: Entry[] }) {
  const [open, setOpen] = useState<number[]>([]);
  if (!data?.length) return null;
  return (
    <View style={styles.list}>
      <CustomText {...type.section} role="heading" style={styles.heading}>
        {localize('common.frequentlyAskedQuestions')}
      </CustomText>
      {data.map((entry, at) => {
        const isOpen = open.includes(at);
        return (
          <Card key={at} style={styles.card}>
            <Touch aria-expanded={isOpen} onPress={() => setOpen(toggled(open, at))} style={styles.question}>
              <CustomText
                {...type.body}
                fontFamily={isOpen ? fonts.fontSemibold : fonts.fontRegular}
                style={styles.words}
              >
                {capitalizeFirstLetter(entry.question ?? entry.title)}
              </CustomText>
              <Icon name={isOpen ? 'minus' : 'plus'} size={20} color={colors.primary} />
            </Touch>
            {isOpen && (
              <View style={styles.answer}>
                <CustomRenderHtml source={entry.answer ?? entry.content} />
              </View>
            )}
          </Card>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: RfH(12) },
  heading: { marginTop: RfH(24) },
  card: { padding: 0 },
  question: { flexDirection: 'row', alignItems: 'center', gap: RfW(12), padding: RfW(16), minHeight: RfH(54) },
  words: { flex: 1 },
  answer: { paddingHorizontal: RfW(16), paddingBottom: RfH(16) },
});

import { POST_LENGTHS } from '@contract/rules/community';
import type { Iso } from '@contract/types';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Toggle } from '@/components/choices/Toggle';
import { DateTimePicker } from '@/components/dates/DateTimePicker';
import { useDayNames } from '@/components/dates/useDayNames';
import { CustomTextInput, focusField } from '@/components/entries/CustomTextInput';
import { FormRows } from '@/components/layout/FormRows';
import { Icon } from '@/components/pictures/Icon';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';

export interface PollDraft {
  options: string[];
  allowMultiple: boolean;
  endDate: Iso;
}

/** The server's own limit. */
const MOST_ANSWERS = 50;
const keyOf = (at: number) => `poll-answer-${at}`;
export const FIRST_ANSWER = keyOf(0);
export const POLL_END = 'poll-end';

interface PollEditorProps {
  poll: PollDraft;
  onChange: (poll: PollDraft) => void;
  /** Once somebody tries to post it. */
  error?: string;
  endError?: string;
}

export function PollEditor({ poll, onChange, error, endError }: PollEditorProps) {
  const { dayAndTime } = useDayNames();
  const [isDating, setDating] = useState(false);
  const { options, allowMultiple, endDate } = poll;
  const change = (changes: Partial<PollDraft>) => onChange({ ...poll, ...changes });
  const set = (at: number, text: string) =>
    change({ options: options.map((one, other) => (other === at ? text : one)) });

  function add() {
    change({ options: [...options, ''] });
    setTimeout(() => focusField(keyOf(options.length))); // once it is there
  }
  return (
    <View style={styles.poll}>
      {options.map((option, at) => (
        <View key={at} style={styles.answer}>
          <CustomTextInput
            refKey={keyOf(at)}
            next={at < options.length - 1 ? keyOf(at + 1) : undefined}
            caption="hidden"
            label={localize('community.answerNumber', { number: at + 1 })}
            placeholder={localize('community.answerNumber', { number: at + 1 })}
            value={option}
            onChangeText={(text) => set(at, text)}
            maxLength={POST_LENGTHS.option}
            error={at === options.length - 1 ? error : undefined}
            style={styles.fill}
          />
          {options.length > 2 && (
            <IconButton
              icon="x"
              label={localize('media.remove', { name: localize('community.answerNumber', { number: at + 1 }) })}
              size={20}
              circle={44}
              color={tones.quiet}
              onPress={() => change({ options: options.filter((_, other) => other !== at) })}
            />
          )}
        </View>
      ))}
      {options.length < MOST_ANSWERS && (
        <RoundedButton
          look="text"
          title={localize('community.addAnswer')}
          left={<Icon name="plus" size={18} color={colors.primary} />}
          onPress={add}
          style={styles.add}
        />
      )}
      <FormRows
        rows={[
          {
            key: 'several',
            label: localize('community.allowAnswers'),
            control: (
              <Toggle
                label={localize('community.allowAnswers')}
                value={allowMultiple}
                onValueChange={(value) => change({ allowMultiple: value })}
              />
            ),
          },
          {
            key: 'end',
            refKey: POLL_END,
            error: endError,
            label: localize('community.pollEnds'),
            value: dayAndTime(endDate),
            onPress: () => setDating(true),
          },
        ]}
      />
      <DateTimePicker
        modalOpen={isDating}
        setOpen={setDating}
        title={localize('community.pollEnds')}
        date={endDate}
        minimumDate={new Date()}
        setDate={(date) => change({ endDate: date.toISOString() })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  poll: { gap: RfH(10) },
  answer: { flexDirection: 'row', alignItems: 'center', gap: RfW(4) },
  fill: { flex: 1 },
  add: { alignSelf: 'flex-start', paddingHorizontal: 0 },
});

import type { Appointment } from '@contract/appointments';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { localize } from '@/foundation/texts';
import { useVisitNotes } from './useVisitNotes';

export const MOST_NOTES = 1024;

export function VisitNotes({ visit }: { visit: Appointment }) {
  const { notes, write, setTyping, state } = useVisitNotes(visit);
  return (
    <CustomTextInput
      label={localize('common.notes')}
      placeholder={localize(visit.isEvent ? 'label.addNoteHere' : 'appointment.notesHere')}
      value={notes}
      onChangeText={write}
      onFocus={() => setTyping(true)}
      onBlur={() => setTyping(false)}
      multiline
      maxLength={Math.max(MOST_NOTES, notes.length)}
      hint={state}
    />
  );
}

import type { Appointment } from '@contract/appointments';
import { NOTES_LENGTH } from '@contract/codes';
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
      // What two people have written together may be longer, and leaves room for what the doctor says.
      maxLength={notes.length > MOST_NOTES ? NOTES_LENGTH : MOST_NOTES}
      hint={state}
    />
  );
}

import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'activity.orStartTimer': ['Start the timer', 'टाइमर शुरू करें'],
  'activity.pumping_and_nursing_simultaneously': [
    'A nursing timer is running. Stop it before you start pumping.',
    'स्तनपान का टाइमर चल रहा है। दूध निकालना शुरू करने से पहले उसे रोकें।',
  ],
  'dashBoard.sleeping': ['{babyName} is asleep', '{babyName} की नींद चल रही है'],
  'pumping.min': ['min', 'मिनट'],
  'pumping.sec': ['sec', 'सेकंड'],
  'sleep.clickToStartTracking': [
    'Tap to start. The timer goes on when you close the app.',
    'शुरू करने के लिए टैप करें। ऐप बंद करने पर भी टाइमर चलता रहता है।',
  ],
  'sleep.hr': ['hr', 'घंटे'],
  'timer.about': ['{babyName}: {activityName}', '{babyName}: {activityName}'],
  'timer.back': ['Back to the timer', 'टाइमर पर वापस जाएँ'],
  'timer.left': ['Left', 'बाएँ'],
  'timer.goesOn': ['It goes on', 'जारी है'],
  'timer.minutes': ['min', 'मिनट'],
  'timer.notSaved': ['{babyName}: {activityName}, not saved yet', '{babyName}: {activityName}, अभी सेव नहीं हुआ'],
  'timer.orNew': [
    'The one from {from} to {to} is not saved yet. Does it go on, or shall we save it first?',
    '{from} से {to} तक वाला अभी सेव नहीं हुआ है। वही जारी है, या पहले उसे सेव करें?',
  ],
  'timer.right': ['Right', 'दाएँ'],
  'timer.runsSince': [
    'Started at {time}. It goes on when you close the app.',
    '{time} से चल रहा है। ऐप बंद करने पर भी चलता रहता है।',
  ],
  'timer.saveFirst': ['Save it first', 'पहले सेव करें'],
  'timer.show': ['Show the timer', 'टाइमर दिखाएँ'],
  'timer.start': ['Start', 'शुरू करें'],
  'timer.stop': ['Stop', 'रोकें'],
  'timer.stopped': ['Stopped. Start again to go on.', 'रुका हुआ है। जारी रखने के लिए फिर शुरू करें।'],
};

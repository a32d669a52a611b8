import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';

interface Question {
  /** Its key. */
  text: string;
  leave: () => void;
}

/**
 * Asks before anything typed is lost, whichever way the screen is left: by its header, the back key, a gesture, the
 * browser or a link.
 */
export function useLeaving(losesInput: boolean, onLeave: () => void) {
  const navigation = useNavigation();
  const [question, setQuestion] = useState<Question>();
  const [isAsking, setAsking] = useState(false);

  function ask(next: Question) {
    setQuestion(next);
    setAsking(true);
  }
  usePreventRemove(losesInput, ({ data }) =>
    ask({
      text: 'constantMessages.DATALOST_MSG',
      leave() {
        onLeave();
        navigation.dispatch(data.action);
      },
    }),
  );

  return {
    isAsking,
    question: question?.text,
    stay: () => setAsking(false),
    leave() {
      setAsking(false);
      question?.leave();
    },
    /** For tabs inside the form: goes on at once, or after a yes when something would be lost. */
    askFirst(loses: boolean, goOn: () => void) {
      if (loses) ask({ text: 'constantMessages.DATALOST_TAB_MSG', leave: goOn });
      else goOn();
    },
  };
}

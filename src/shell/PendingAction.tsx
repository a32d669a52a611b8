import { PUSH_ACTION } from '@contract/codes';
import type { Popup, PushPayload } from '@contract/types';
import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { NotificationActionPopup } from '@/features/notifications/NotificationActionPopup';
import { setIsShowActivityModal, setNotificationPayload, switchBaby } from '@/foundation/app/routines';
import {
  babyDetailSelector,
  babyListSelector,
  isLoginSelector,
  notificationPayloadSelector,
} from '@/foundation/app/selectors';
import { alertBox } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { actionOf, notificationHandler, payloadOf } from './notificationHandler';

/** Carries out the one action that waits: of a message, a link, a row of the inbox, a banner, a button. */
export function PendingAction() {
  const dispatch = useDispatch();
  const isLogin = useSelector(isLoginSelector);
  const babies = useSelector(babyListSelector);
  const current = useSelector(babyDetailSelector);
  const pending = useSelector(notificationPayloadSelector);
  const [text, setText] = useState<PushPayload>();
  const [popup, setPopup] = useState<Popup>();
  const wasThanked = useRef(false);

  function carryOut(payload: PushPayload) {
    switch (actionOf(pending)) {
      case PUSH_ACTION.SHOW_MESSAGE_TEXT:
        return setText(payload);
      case PUSH_ACTION.TRIGGER_ADD_BUTTON_CLICK:
        return dispatch(setIsShowActivityModal({ isShowModal: true }));
      case PUSH_ACTION.TRIGGER_APP_REVIEW:
        if (!wasThanked.current) alertBox(localize('common.alreadyGivenReview'));
        wasThanked.current = true;
        return;
      case PUSH_ACTION.SHOW_POPUP:
        return setPopup(payload as Popup);
      case PUSH_ACTION.TRIGGER_POPUP:
        return; // the screen that it is meant for shows it
      default:
        return notificationHandler(pending, babies ?? []);
    }
  }

  useEffect(() => {
    if (!isLogin || !babies || !Object.keys(pending).length) return;
    const payload = payloadOf(pending) ?? {};
    if (payload.patientId && !babies.length) return; // the first baby is still being added
    const baby = babies.find(({ id }) => id === payload.patientId);
    // After a start the home screen comes first, and the way back leads to it.
    const timer = setTimeout(() => {
      if (baby && baby.id !== current.id) dispatch(switchBaby(baby));
      carryOut(payload);
      dispatch(setNotificationPayload({}));
    });
    return () => clearTimeout(timer);
  }, [isLogin, pending, babies]);

  const close = () => setText(undefined);
  return (
    <>
      <ResultCard
        visible={!!text}
        badge="done"
        title={text?.title}
        text={text?.subTitle}
        onClose={close}
        buttons={[{ title: text?.buttonText || localize('common.okay'), onPress: close }]}
      />
      <NotificationActionPopup notificationPayload={popup} />
    </>
  );
}

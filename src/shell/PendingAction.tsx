import type { Baby } from '@contract/babies';
import { PUSH_ACTION } from '@contract/codes';
import type { Popup, PushPayload } from '@contract/notifications';
import { useEffect, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { Unasked } from '@/components/dialogs/turns';
import { NotificationActionPopup } from '@/features/notifications/NotificationActionPopup';
import { getBabyList } from '@/foundation/app/calls';
import { setIsShowActivityModal, setNotificationPayload, switchBaby } from '@/foundation/app/routines';
import {
  babyDetailSelector,
  babyListSelector,
  isLoginSelector,
  notificationPayloadSelector,
} from '@/foundation/app/selectors';
import { alertBox } from '@/foundation/helpers';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { actionOf, notificationHandler, payloadOf, sayNoBaby } from './notificationHandler';

/** Carries out the one action that waits: of a message, a link, a row of the inbox, a banner, a button. */
export function PendingAction() {
  const { dispatch, getState } = useStore();
  const isLogin = useSelector(isLoginSelector);
  const areBabiesKnown = !!useSelector(babyListSelector);
  const { reload: loadBabies } = useQuery(getBabyList, {}, { isShown: false });
  const pending = useSelector(notificationPayloadSelector);
  const [text, setText] = useState<PushPayload>();
  const [popup, setPopup] = useState<Popup>();
  const wasThanked = useRef(false);

  function carryOut(payload: PushPayload, babies: Baby[]) {
    switch (actionOf(pending)) {
      case PUSH_ACTION.SHOW_MESSAGE_TEXT:
        return setText(payload);
      case PUSH_ACTION.TRIGGER_ADD_BUTTON_CLICK:
        return babies.length ? dispatch(setIsShowActivityModal({ isShowModal: true })) : sayNoBaby();
      case PUSH_ACTION.TRIGGER_APP_REVIEW:
        if (!wasThanked.current) alertBox(localize('common.alreadyGivenReview'));
        wasThanked.current = true;
        return;
      case PUSH_ACTION.SHOW_POPUP:
        return setPopup(payload as Popup);
      case PUSH_ACTION.TRIGGER_POPUP:
        return; // the screen that it is meant for shows it
      default:
        return notificationHandler(pending, babies);
    }
  }

  const isWaiting = isLogin && areBabiesKnown && Object.keys(pending).length > 0;
  useEffect(() => {
    if (!isWaiting) return;
    let isNewest = true;
    async function act() {
      const payload = payloadOf(pending) ?? {};
      const find = () => babyListSelector(getState())?.find(({ id }) => id === payload.patientId);
      if (payload.patientId && !find()) await loadBabies(); // it may have been shared only just now
      if (!isNewest) return;
      const baby = find();
      if (baby && baby.id !== babyDetailSelector(getState()).id) dispatch(switchBaby(baby));
      carryOut(payload, babyListSelector(getState()) ?? []);
      dispatch(setNotificationPayload({}));
    }
    // After a start the home screen comes first, and the way back leads to it.
    const timer = setTimeout(act);
    return () => {
      isNewest = false;
      clearTimeout(timer);
    };
  }, [isWaiting, pending]);

  const close = () => setText(undefined);
  return (
    // An iPhone never shows it beside a sheet that is open already.
    <Unasked value="now">
      <ResultCard
        visible={!!text}
        badge="done"
        title={text?.title}
        text={text?.subTitle}
        onClose={close}
        buttons={[{ title: text?.buttonText || localize('common.okay'), onPress: close }]}
      />
      <NotificationActionPopup notificationPayload={popup} />
    </Unasked>
  );
}

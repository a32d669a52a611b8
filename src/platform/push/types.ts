import type { PushMessage } from '@contract/notifications';

export interface Push {
  /** Asks the user; a silent, provisional permission counts too. */
  askPermission: () => Promise<boolean>;
  /** The message whose press started the app. */
  launchMessage: () => PushMessage | undefined;
  watch: (listeners: {
    /** Pressed while the app was in the background. */
    onOpened: (message: PushMessage) => void;
    /** Came while the app was in front. */
    onReceived: (message: PushMessage) => void;
  }) => () => void;
  /** Takes what the server's event stream brings, where no push service does. */
  deliver: (message: PushMessage) => void;
}

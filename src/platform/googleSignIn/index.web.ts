import { accountOf, type GoogleSignIn } from './account';

/** The server knows where accounts are chosen; its pages answer on this channel, which outlives the way to Google. */
const NAME = 'google-sign-in';
let waiting: BroadcastChannel | undefined;

export const googleSignIn: GoogleSignIn = {
  async signIn() {
    waiting?.close(); // nobody tells when the window was closed without an answer
    const channel = new BroadcastChannel(NAME);
    waiting = channel;
    window.open('/google-sign-in', NAME, 'popup,width=480,height=640');
    const idToken = await new Promise<string>((settle) => {
      channel.onmessage = ({ data }) => settle(data);
    });
    channel.close();
    if (!idToken) throw new Error('Google sign-in is not set up');
    return accountOf(idToken);
  },
};

import { accountOf, type GoogleSignIn } from './account';

export const googleSignIn: GoogleSignIn = {
  isSupported: document.cookie.includes('google=1'),
  async signIn() {
    const state = crypto.getRandomValues(new Uint32Array(4)).join('-');
    const opened = window.open(`/google-sign-in?state=${state}`, 'google-sign-in', 'popup,width=480,height=640');
    if (!opened) throw new Error('The browser lets no window open');
    const channel = new BroadcastChannel(`google-sign-in-${state}`);
    // Closed without a choice the window says nothing, and nothing goes on.
    const idToken = await new Promise<string>((settle) => {
      channel.onmessage = ({ data }) => settle(data);
    });
    channel.close();
    return accountOf(idToken);
  },
};

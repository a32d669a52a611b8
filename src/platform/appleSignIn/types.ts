/** Names and address come with the first sign-in only; the token always says who it is. */
interface AppleAccount {
  firstName: string | null;
  lastName: string | null;
  email: string | null;
  id_token: string | null;
  code: string | null;
  imageUrl: string;
}

export interface AppleSignIn {
  isSupported: boolean;
  /** Nothing when the user changed their mind or it failed. */
  signIn: () => Promise<AppleAccount | undefined>;
}

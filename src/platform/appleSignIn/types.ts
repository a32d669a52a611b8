/** Names and address come with the first sign-in only; the token always says who it is. */
export interface AppleAccount {
  firstName?: string;
  lastName?: string;
  email?: string;
  id_token: string;
  code?: string;
  imageUrl: string;
}

export interface AppleSignIn {
  isSupported: boolean;
  /** Nothing when the user changed their mind or it failed. */
  signIn: () => Promise<AppleAccount | undefined>;
}

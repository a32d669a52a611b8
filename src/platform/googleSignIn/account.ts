export interface GoogleAccount {
  firstName?: string;
  lastName?: string;
  email?: string;
  googleId?: string;
  imageUrl?: string;
  /** Google's signed word for the rest. */
  idToken: string;
}

export interface GoogleSignIn {
  /** It is set up: without a client id there is no Google. */
  isSupported: boolean;
  /** Lets the user choose an account every time. Nothing when they changed their mind. */
  signIn: () => Promise<GoogleAccount | undefined>;
}

/** Reads what the token says. Only the server can tell whether it is true. */
export function accountOf(idToken: string): GoogleAccount {
  const content = idToken.split('.')[1]!.replace(/-/g, '+').replace(/_/g, '/');
  const bytes = Uint8Array.from(atob(content), (letter) => letter.charCodeAt(0));
  const claims = JSON.parse(new TextDecoder().decode(bytes));
  return {
    firstName: claims.given_name,
    lastName: claims.family_name,
    email: claims.email,
    googleId: claims.sub,
    imageUrl: claims.picture,
    idToken,
  };
}

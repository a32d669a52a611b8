export interface GoogleAccount {
  firstName: string | null;
  lastName: string | null;
  email: string | null;
  googleId: string | null;
  imageUrl: string | null;
  /** Google's signed word for the rest. */
  idToken: string;
}

export interface GoogleSignIn {
  /** Lets the user choose an account every time. Nothing when they changed their mind; fails where it isn't set up. */
  signIn: () => Promise<GoogleAccount | undefined>;
}

/** Reads what the token says. Only the server can tell whether it is true. */
export function accountOf(idToken: string): GoogleAccount {
  const content = idToken.split('.')[1]!.replace(/-/g, '+').replace(/_/g, '/');
  const bytes = Uint8Array.from(atob(content), (letter) => letter.charCodeAt(0));
  const claims = JSON.parse(new TextDecoder().decode(bytes));
  return {
    firstName: claims.given_name || null,
    lastName: claims.family_name || null,
    email: claims.email || null,
    googleId: claims.sub || null,
    imageUrl: claims.picture || null,
    idToken,
  };
}

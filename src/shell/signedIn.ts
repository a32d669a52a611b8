type SignedIn = typeof import('./SignedIn');

let loaded: SignedIn | undefined;

/** The code of all that only a signed-in user sees. */
export async function loadSignedIn(): Promise<SignedIn> {
  loaded ??= await import('./SignedIn');
  return loaded;
}

export const loadedSignedIn = () => loaded;

let fresh = '';

/** A password that was typed twice a moment ago, for the sign-in that follows. It is never written down. */
export const freshPassword = {
  keep(password: string) {
    fresh = password;
  },
  take() {
    const taken = fresh;
    fresh = '';
    return taken;
  },
};

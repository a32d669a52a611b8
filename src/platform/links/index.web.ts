/** Where links into the app lead: "/open?action=…". All other addresses are screens. */
const OPEN = '/open';
let hasLaunchLink = window.location.pathname === OPEN;

export const links = {
  watch(onLink: (link: string) => void) {
    if (hasLaunchLink) onLink(window.location.href);
    hasLaunchLink = false;
    return () => {};
  },
  takePending: async () => '',
};

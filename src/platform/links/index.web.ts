/** Where links into the app lead: "/open?action=…". All other addresses are screens. */
const OPEN = '/open';
let isLaunched = false;

/** What the page was opened with: the address bar may show a screen by now. */
const launchLink = () => performance.getEntriesByType('navigation')[0]?.name ?? window.location.href;

export const links = {
  watch(onLink: (link: string) => void) {
    const link = launchLink();
    if (!isLaunched && new URL(link).pathname === OPEN) onLink(link);
    isLaunched = true;
    return () => {};
  },
};

import { usePageHeight } from '@/platform/page';

/** On a phone that lies on its side: what else stands one below the other has room side by side. */
export const useIsLow = () => usePageHeight() < 480;

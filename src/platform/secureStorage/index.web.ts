/** A browser has no safer place than the page's own storage. */
export { storage as secureStorage } from '@/platform/storage';

import { useFonts } from 'expo-font';

/** Only a page of the web names fonts by itself. */
export const fontsOfPage = (): Promise<unknown> => Promise.resolve();
export const completeFonts = () => {};
/** Whether the app's type is there, or can't be had. */
export function useFontFiles(files: Parameters<typeof useFonts>[0]): boolean {
  const [areLoaded, failed] = useFonts(files);
  return areLoaded || !!failed;
}

import { fonts } from '@/foundation/theme';

/** The four weights of the app's type family, by the names that styles use. */
export const fontFiles = {
  [fonts.fontRegular]: require('@expo-google-fonts/outfit/400Regular/Outfit_400Regular.ttf'),
  [fonts.fontMedium]: require('@expo-google-fonts/outfit/500Medium/Outfit_500Medium.ttf'),
  [fonts.fontSemibold]: require('@expo-google-fonts/outfit/600SemiBold/Outfit_600SemiBold.ttf'),
  [fonts.fontBold]: require('@expo-google-fonts/outfit/700Bold/Outfit_700Bold.ttf'),
};

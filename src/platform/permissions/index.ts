import {
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';

interface Answer {
  granted: boolean;
  accessPrivileges?: 'all' | 'limited' | 'none';
}

/** A choice of some photos is as good as all of them. */
const allowed = ({ granted, accessPrivileges }: Answer) => granted || accessPrivileges === 'limited';

export const permissions = {
  camera: async () => allowed(await getCameraPermissionsAsync()),
  photos: async () => allowed(await getMediaLibraryPermissionsAsync()),
  askForPhotos: async () => allowed(await requestMediaLibraryPermissionsAsync()),
  /** Provisional, quiet messages count too. */
  notifications: async () => {
    const { getPermissionsAsync, IosAuthorizationStatus } = await import('expo-notifications');
    const { granted, ios } = await getPermissionsAsync();
    return granted || ios?.status === IosAuthorizationStatus.PROVISIONAL;
  },
};

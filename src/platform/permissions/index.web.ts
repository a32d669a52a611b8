const yes = async () => true;

/** A browser asks by itself at the moment of use. */
export const permissions = { camera: yes, photos: yes, askForPhotos: yes, notifications: yes };

/** No page may open the settings of its browser. */
export const openAppSettings = () => {};

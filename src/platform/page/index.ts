import { Dimensions, useWindowDimensions } from 'react-native';

/** The room that the app has. */
export const pageSize = () => Dimensions.get('window');

/** Changes when the phone is turned. */
export const usePageHeight = () => useWindowDimensions().height;

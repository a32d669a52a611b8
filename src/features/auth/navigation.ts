import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

export const useStack = () => useNavigation<NativeStackNavigationProp<ReactNavigation.RootParamList>>();

import { Clipboard } from 'react-native';

export async function copy(text: string) {
  Clipboard.setString(text);
}

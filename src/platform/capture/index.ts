import { File } from 'expo-file-system';
import { captureRef } from 'react-native-view-shot';
import { copyCalled } from '../files/copies';
import type { CaptureView } from './types';

/** The file lies among the app's documents: temporary ones may go before they are uploaded. */
export const captureView: CaptureView = async (view, quality = 0.8) => {
  const captured = new File(await captureRef(view, { format: 'jpg', quality, result: 'tmpfile' }));
  await captured.move(copyCalled(`capturedImage_${Date.now()}.jpeg`));
  return captured.uri;
};

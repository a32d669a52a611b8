import { appVersion, buildNumber, installationId } from '.';
import type { deviceRecord as onPhone } from './record';

/** Nothing that the server does goes by the model of a computer, and to know them all takes longer than the first screen. */
export const deviceRecord: typeof onPhone = {
  buildId: appVersion,
  buildNumber,
  device: '',
  deviceId: '',
  uniqueId: installationId(),
  manufacturer: '',
  brand: '',
  model: '',
  emulator: false,
  tablet: false,
  locationEnabled: false,
  deviceType: 'web',
  systemName: '',
  systemVersion: '',
  apiLevel: 0,
};

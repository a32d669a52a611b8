import * as Device from 'expo-device';
import { Platform } from 'react-native';
import { apiLevel, appVersion, buildNumber, installationId } from '.';

/** What the server keeps of a device, without its push token. */
export const deviceRecord = {
  buildId: appVersion,
  buildNumber,
  device: Device.designName ?? Device.modelName ?? '',
  deviceId: Device.modelId ?? '',
  uniqueId: installationId(),
  manufacturer: Device.manufacturer ?? '',
  brand: Device.brand ?? '',
  model: Device.modelName ?? '',
  emulator: !Device.isDevice,
  tablet: Device.deviceType === Device.DeviceType.TABLET,
  locationEnabled: false,
  deviceType: Platform.OS as 'android' | 'ios' | 'web',
  systemName: Device.osName ?? '',
  systemVersion: Device.osVersion ?? '',
  apiLevel,
};

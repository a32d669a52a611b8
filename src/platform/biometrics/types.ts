export interface Biometrics {
  /** What the device recognises its owner by; nothing when that isn't set up. */
  sensor: () => Promise<'face' | 'finger' | undefined>;
  /** True once the owner was recognised. With `orPin` the device's own PIN or pattern counts too. */
  prompt: (message: string, cancel: string, options?: { orPin?: boolean }) => Promise<boolean>;
}

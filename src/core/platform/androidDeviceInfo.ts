import * as Device from "expo-device";

/** Facts about an Android phone. */
export const androidDeviceInfo = () => ({
  /** Android's version, such as "14". */
  release: Device.osVersion ?? "",
  /** 0 if unknown: in browsers and on iPhones. */
  sdkLevel: Device.platformApiLevel ?? 0,
  manufacturer: Device.manufacturer ?? "",
  model: Device.modelName ?? "",
  architectures: Device.supportedCpuArchitectures ?? [],
});

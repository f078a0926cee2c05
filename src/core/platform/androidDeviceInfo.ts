import * as Device from "expo-device";

/** What an Android phone says of itself. */
export const androidDeviceInfo = () => ({
  /** Such as "14". */
  release: Device.osVersion ?? "",
  /** 0 where it isn't known: in a browser, and on an iPhone. */
  sdkLevel: Device.platformApiLevel ?? 0,
  manufacturer: Device.manufacturer ?? "",
  model: Device.modelName ?? "",
  architectures: Device.supportedCpuArchitectures ?? [],
});

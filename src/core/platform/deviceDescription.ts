/*
 * Gathers facts about the system, the hardware and the screen into one flat record of strings.
 */
import * as Device from "expo-device";
import { Dimensions, PixelRatio } from "react-native";
import { runningPlatform } from "./runningPlatform";

/** Sent to the backend, so that players can recognise the device in a list. */
export function deviceDescription(): Readonly<Record<string, string>> {
  const { width, height } = Dimensions.get("screen");
  // The screen's size comes in density-independent units, so the ratio turns it into pixels: 360
  // by 800 at a ratio of 3 becomes `1080 X 2400`.
  const ratio = PixelRatio.get();
  const system = `${Device.osName} ${Device.osVersion}`;
  return {
    deviceType: runningPlatform,
    model: [Device.manufacturer, Device.modelName].filter(Boolean).join(" "),
    operationSystem: Device.platformApiLevel
      ? `${system} (SDK ${Device.platformApiLevel})`
      : system,
    architecture: `[${(Device.supportedCpuArchitectures ?? []).join(", ")}]`,
    resolution: `${width * ratio} X ${height * ratio}`,
    devicePixelRatio: String(ratio),
  };
}

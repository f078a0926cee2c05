import { runningPlatform } from "@/core/platform/runningPlatform";

/** The game servers' code for this phone's platform. */
export const gameDeviceType = runningPlatform === "ios" ? 2 : 4;

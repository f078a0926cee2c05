import { runningPlatform } from "@/core/platform/runningPlatform";

/** The phone's kind, in the numbers of the game servers. */
export const gameDeviceType = runningPlatform === "ios" ? 2 : 4;

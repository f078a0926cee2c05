import { runningPlatform } from "@/core/platform/runningPlatform";

/** By which number the servers of games know the phone's kind. */
export const gameDeviceType = runningPlatform === "ios" ? 2 : 4;

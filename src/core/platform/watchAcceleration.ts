import { log } from "@/core/diagnostics/log";
import type { Disposer } from "@/core/state/Disposer";

/** In g, along each of the phone's axes. */
export interface Acceleration {
  readonly x: number;
  readonly y: number;
  readonly z: number;
}

/** Milliseconds between readings. */
const interval = 200;

/** The library is loaded with the first use. */
export function watchAcceleration(onReading: (reading: Acceleration) => void): Disposer {
  let stop = () => {};
  let isOver = false;
  // Imports only this sensor: others need permissions that the app doesn't have.
  import("expo-sensors/build/Accelerometer")
    .then(({ default: sensor }) => {
      if (isOver) return;
      sensor.setUpdateInterval(interval);
      const subscription = sensor.addListener(onReading);
      stop = () => subscription.remove();
    })
    .catch((error) => log("acceleration", `Not watched: ${error}`));
  return () => {
    isOver = true;
    stop();
  };
}

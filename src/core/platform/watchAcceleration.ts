import { log } from "@/core/diagnostics/log";
import type { Disposer } from "@/core/state/Disposer";

/** How hard the phone is moved, along each of its edges: at rest, the three make 1. */
export interface Acceleration {
  readonly x: number;
  readonly y: number;
  readonly z: number;
}

/** Milliseconds from one reading to the next. */
const interval = 200;

/** The library is loaded with the first use. */
export function watchAcceleration(onReading: (reading: Acceleration) => void): Disposer {
  let stop = () => {};
  let isOver = false;
  // Only this one: others need a right that the app doesn't ask for.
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

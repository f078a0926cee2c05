import type { World } from "../../sandbox/World";

/** From now on every answer takes so many milliseconds more. */
export function slowDown({ faults }: World, ms: number) {
  faults.add({ kind: "delay", way: "out", ms });
  faults.add({ kind: "delay", way: "out", ms, path: "/" });
}

import type { World } from "../../sandbox/World";

/** Delays every answer by this many milliseconds from now on. */
export function slowDown({ faults }: World, ms: number) {
  faults.add({ kind: "delay", way: "out", ms });
  faults.add({ kind: "delay", way: "out", ms, path: "/" });
}

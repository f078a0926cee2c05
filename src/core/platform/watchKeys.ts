import type { Disposer } from "@/core/state/Disposer";

/** Does nothing on phones: apps there only get hardware keys while a text field is focused. */
export const watchKeys =
  (_onKey: (key: string) => void): Disposer =>
  () =>
    undefined;

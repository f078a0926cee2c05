import type { Disposer } from "@/core/state/Disposer";

/** Phones tell an app of hardware keys only while a text field has the focus. */
export const watchKeys =
  (_onKey: (key: string) => void): Disposer =>
  () =>
    undefined;

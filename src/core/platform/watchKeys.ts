import type { End } from "@/core/state/End";

/** Phones tell an app of hardware keys only while a text field has the focus. */
export const watchKeys =
  (_onKey: (key: string) => void): End =>
  () =>
    undefined;

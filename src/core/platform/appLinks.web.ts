import type { Disposer } from "@/core/state/Disposer";

/** In a browser, no links open the app. */
export const watchAppLinks =
  (_onLink: (link: string) => void): Disposer =>
  () =>
    undefined;

import type { Disposer } from "@/core/state/Disposer";

/** A page in the browser is opened by its own address, never by a link of the app's. */
export const watchAppLinks =
  (_onLink: (link: string) => void): Disposer =>
  () =>
    undefined;

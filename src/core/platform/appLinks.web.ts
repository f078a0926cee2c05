import type { End } from "@/core/state/End";

/** A page in the browser is opened by its own address, never by a link of the app's. */
export const watchAppLinks =
  (_onLink: (link: string) => void): End =>
  () =>
    undefined;

import { useSyncExternalStore } from "react";
import { reportError } from "@/core/diagnostics/reportError";

type Drawings = Readonly<Record<string, { readonly body: string } | undefined>>;

let drawings: Drawings | undefined;
let isLoading = false;
const listeners = new Set<() => void>();

/** All flags come together, when the first one is shown: no page waits for them. */
async function load() {
  if (isLoading) return;
  isLoading = true;
  try {
    const flags = await import("@iconify-json/circle-flags/icons.json");
    drawings = flags.default.icons;
    for (const listener of listeners) listener();
  } catch (error) {
    // The next flag tries again.
    isLoading = false;
    reportError(error, "flags");
  }
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  if (!drawings) load();
  return () => void listeners.delete(listener);
}

/** A flag as SVG elements, 512 by 512: the globe where a region has none, `undefined` until loaded. */
export const useFlagDrawing = (code: string): string | undefined =>
  useSyncExternalStore(subscribe, () => (drawings?.[code] ?? drawings?.earth)?.body);

import { useSyncExternalStore } from "react";
import { reportError } from "@/core/diagnostics/reportError";

type Drawings = Readonly<Record<string, { readonly body: string } | undefined>>;

let drawings: Drawings | undefined;
let isLoading = false;
const listeners = new Set<() => void>();

/** All flags are imported together, when the first one is shown, so that they don't delay a page. */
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

/**
 * A flag's SVG elements, on a grid of 512. A globe for regions without a flag; `undefined` until loaded.
 */
export const useFlagDrawing = (code: string): string | undefined =>
  useSyncExternalStore(subscribe, () => (drawings?.[code] ?? drawings?.earth)?.body);

import { useEffect } from "react";
import { storedExclusion } from "@/core/session/storedExclusion";
import { useNotifier } from "@/core/state/useNotifier";
import { describeExclusion } from "./showExclusion";

/**
 * The message for guests who have excluded themselves, instead of an invitation to log in. Mostly
 * `undefined`.
 */
export function useExclusion() {
  const state = useNotifier(storedExclusion, ({ state }) => state);
  useEffect(() => (state ? storedExclusion.watch() : undefined), [state]);
  return state && describeExclusion(state);
}

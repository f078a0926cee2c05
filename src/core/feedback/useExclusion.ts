import { useEffect } from "react";
import { storedExclusion } from "@/core/session/storedExclusion";
import { useNotifier } from "@/core/state/useNotifier";
import { describeExclusion } from "./showExclusion";

/** What a guest reads in place of an invitation to log in: they have shut themselves out. Mostly nothing. */
export function useExclusion() {
  const state = useNotifier(storedExclusion, ({ state }) => state);
  useEffect(() => (state ? storedExclusion.watch() : undefined), [state]);
  return state && describeExclusion(state);
}

import { useEffect } from "react";
import { exclusionNote } from "@/core/session/exclusionNote";
import { useNotifier } from "@/core/state/useNotifier";
import { describeExclusion } from "./showExclusion";

/** What a guest reads in place of an invitation to log in: they have shut themselves out. Mostly nothing. */
export function useExclusion() {
  const state = useNotifier(exclusionNote, ({ state }) => state);
  useEffect(() => (state ? exclusionNote.watch() : undefined), [state]);
  return state && describeExclusion(state);
}

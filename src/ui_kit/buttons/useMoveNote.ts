import { useCallback, useRef } from "react";
import { useWhileUncovered } from "@/core/navigation/ViewVisibility";
import { taps } from "./taps";

/**
 * Returns a function for content that has moved by itself: taps that move money then wait a moment. It
 * does nothing while the view is covered.
 */
export function useMoveNote(): () => void {
  const isSeen = useRef(false);
  useWhileUncovered(() => {
    isSeen.current = true;
    return () => {
      isSeen.current = false;
    };
  });
  return useCallback(() => {
    if (isSeen.current) taps.noteMove();
  }, []);
}

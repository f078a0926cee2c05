/*
 * Wraps the app's pages and covers them for as long as `MandatorySumSubVerificationState` shows
 * its page.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { useController } from "@/core/state/useController";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { MandatorySumSubVerificationState } from "../MandatorySumSubVerificationState";

interface Props {
  readonly children: ReactNode;
}

/** Hides the app's pages while the player has to be verified. They stay mounted. */
export function VerificationRequiredGate({ children }: Props) {
  const isShut = useController(MandatorySumSubVerificationState, ({ isShown }) => isShown);
  return (
    <CoverableView isCovered={isShut} style={[styles.pages, isShut && styles.shut]}>
      {children}
    </CoverableView>
  );
}

/**
 * Zero opacity only makes the pages invisible. `pointerEvents` is needed as well, since opacity
 * alone doesn't stop taps on every platform.
 */
const styles = StyleSheet.create({
  pages: { flex: 1 },
  shut: { opacity: 0, pointerEvents: "none" },
});

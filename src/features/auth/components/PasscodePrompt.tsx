import { useEffect } from "react";
import { openPage } from "@/core/navigation/openPage";
import { watchAppVisibility } from "@/core/platform/watchAppVisibility";
import { useController } from "@/core/state/useController";
import { PasscodeController } from "../passcode/PasscodeController";

/** Locks the app when the player leaves it, and asks for the passcode for as long as it is locked. */
export function PasscodePrompt() {
  const passcode = useController(PasscodeController);
  const isLocked = useController(PasscodeController, ({ isLocked }) => isLocked);

  useEffect(() => watchAppVisibility((isVisible) => !isVisible && passcode.lock()), [passcode]);

  useEffect(() => {
    if (!isLocked) return;
    let isOver = false;
    const ask = async () => {
      // Something else may close all pages, this one too.
      while (!isOver) await openPage("PasscodePage", { flow: "unlock" });
    };
    ask();
    return () => {
      isOver = true;
    };
  }, [isLocked]);

  return null;
}

import { Keyboard, type KeyboardEvent } from "react-native";
import type { Disposer } from "@/core/state/Disposer";
import { runningPlatform } from "./runningPlatform";

interface Watcher {
  /**
   * `top` is the keyboard's upper edge on the screen. Call `moveAlong` right before a layout change to
   * animate it with the keyboard.
   */
  readonly onShown: (top: number, moveAlong: () => void) => void;
  readonly onHidden: (moveAlong: () => void) => void;
}

/** Calls back when the keyboard opens and closes. */
export function watchKeyboard({ onShown, onHidden }: Watcher): Disposer {
  // iPhones report it before the keyboard moves, others only afterwards.
  const isEarly = runningPlatform === "ios";
  const moveAlong = (event: KeyboardEvent) => () => Keyboard.scheduleLayoutAnimation(event);
  const shown = Keyboard.addListener(isEarly ? "keyboardWillShow" : "keyboardDidShow", (event) =>
    onShown(event.endCoordinates.screenY, moveAlong(event)),
  );
  const hidden = Keyboard.addListener(isEarly ? "keyboardWillHide" : "keyboardDidHide", (event) =>
    onHidden(moveAlong(event)),
  );
  return () => {
    shown.remove();
    hidden.remove();
  };
}

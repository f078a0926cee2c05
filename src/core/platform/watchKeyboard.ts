import { Keyboard, type KeyboardEvent } from "react-native";
import type { Disposer } from "@/core/state/Disposer";
import { runningPlatform } from "./runningPlatform";

interface Watcher {
  /**
   * The keyboard covers the screen from this height downwards. What is laid out anew right after
   * `moveAlong` moves as the keyboard does.
   */
  readonly onShown: (top: number, moveAlong: () => void) => void;
  readonly onHidden: (moveAlong: () => void) => void;
}

/** Tells when the phone's keyboard comes and goes. */
export function watchKeyboard({ onShown, onHidden }: Watcher): Disposer {
  // An iPhone says so before its keyboard moves, others when it has moved.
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

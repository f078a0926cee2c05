import { Keyboard } from "react-native";
import type { End } from "@/core/state/End";

interface Watcher {
  /** The keyboard covers the screen from this height downwards. */
  readonly onShown: (top: number) => void;
  readonly onHidden: () => void;
}

/** Tells when the phone's keyboard comes and goes. */
export function watchKeyboard({ onShown, onHidden }: Watcher): End {
  const shown = Keyboard.addListener("keyboardDidShow", (event) => {
    onShown(event.endCoordinates.screenY);
  });
  const hidden = Keyboard.addListener("keyboardDidHide", onHidden);
  return () => {
    shown.remove();
    hidden.remove();
  };
}

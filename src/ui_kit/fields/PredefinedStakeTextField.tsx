import { type ReactNode, useEffect, useRef, useState } from "react";
import { watchKeyboard } from "@/core/platform/watchKeyboard";
import { after } from "@/core/time/timers";
import { KeyboardDock } from "../frames/KeyboardDock";
import { CustomTextField, type CustomTextFieldProps } from "./CustomTextField";

interface Props extends CustomTextFieldProps {
  /** Buttons with the player's usual stakes, docked above the keyboard while the field is focused. */
  readonly predefinedStakes?: ReactNode;
}

/**
 * In ms. Keeps the buttons after a blur, so that a tap on one still counts: it takes the focus first.
 */
const focusPause = 200;

/** The stake field of the betslip. */
export function PredefinedStakeTextField({ predefinedStakes, onFocus, onBlur, ...rest }: Props) {
  const [isDocked, setDocked] = useState(false);
  const [focuses, setFocuses] = useState(0);
  const isFocused = useRef(false);
  const stopWaiting = useRef<() => void>(undefined);

  useEffect(() => {
    const dispose = watchKeyboard({
      onShown: () => setDocked(isFocused.current),
      onHidden: () => setDocked(false),
    });
    return () => {
      dispose();
      stopWaiting.current?.();
    };
  }, []);

  return (
    <>
      <CustomTextField
        {...rest}
        isCentred
        weight={600}
        onFocus={(event) => {
          stopWaiting.current?.();
          isFocused.current = true;
          setDocked(true);
          setFocuses((count) => count + 1);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          isFocused.current = false;
          stopWaiting.current = after(focusPause, () => setDocked(false));
          onBlur?.(event);
        }}
      />
      {isDocked && predefinedStakes && (
        // The `key` brings them back when another field has been focused for a moment.
        <KeyboardDock key={focuses}>{predefinedStakes}</KeyboardDock>
      )}
    </>
  );
}

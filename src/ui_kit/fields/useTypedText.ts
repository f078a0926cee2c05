import { useState } from "react";

/**
 * The text of a field: what the player types stands there at once, whenever the owner follows. Another
 * value from the owner takes its place.
 */
export function useTypedText(value: string, onChanged: (text: string) => void) {
  const [{ text, given }, setTyped] = useState({ text: value, given: value });
  if (value !== given) setTyped({ text: value, given: value });
  const type = (next: string) => {
    setTyped({ text: next, given });
    onChanged(next);
  };
  return [text, type] as const;
}

import { useState } from "react";

/**
 * A field's text, updated at once while typing, even if the parent's `value` follows later. A new
 * `value` replaces it.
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

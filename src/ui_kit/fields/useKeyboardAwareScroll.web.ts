import type { View } from "react-native";

/** Scrolls until this part of a form is visible, and focuses its field. */
export function scrollFieldIntoView(part: View) {
  const frame = part as unknown as HTMLElement;
  frame.scrollIntoView({ block: "nearest" });
  frame.querySelector<HTMLElement>("input, [tabindex]")?.focus({ preventScroll: true });
}

/** Browsers scroll to a field when it's focused, but not when the form gets smaller later. */
export const useKeyboardAwareScroll = () => ({ onLayout: showField });

function showField() {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement)) return;
  // Room for an error below the field.
  field.style.scrollMarginBottom = "64px";
  field.scrollIntoView({ block: "nearest" });
}

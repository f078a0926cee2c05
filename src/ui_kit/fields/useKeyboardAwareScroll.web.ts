import type { View } from "react-native";

/** Scrolls to a part of a form that isn't in sight, and puts the cursor there. */
export function scrollFieldIntoView(part: View) {
  const frame = part as unknown as HTMLElement;
  frame.scrollIntoView({ block: "nearest" });
  frame.querySelector<HTMLElement>("input, [tabindex]")?.focus({ preventScroll: true });
}

/** Browsers show the field when it's entered. What takes room from the form after that may cover it. */
export const useKeyboardAwareScroll = () => ({ onLayout: showField });

function showField() {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement)) return;
  // With what may stand right below: its error.
  field.style.scrollMarginBottom = "64px";
  field.scrollIntoView({ block: "nearest" });
}

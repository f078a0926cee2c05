/** Whether a text field is focused: browsers don't tell more. */
export const isKeyboardOpen = (): boolean =>
  document.activeElement?.matches("input, textarea") ?? false;

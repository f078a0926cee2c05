import type { FormFieldState } from "./FormFieldState";

/** Calls `act` whenever the field's value changes, and ignores its other notifications. */
export function onNewValue(field: FormFieldState, act: () => void) {
  let last = field.value;
  field.addListener(() => {
    if (field.value === last) return;
    last = field.value;
    act();
  });
}

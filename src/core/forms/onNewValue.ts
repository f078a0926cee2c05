import type { FormFieldState } from "./FormFieldState";

/** Runs each time that a field holds something else, whoever has put it there. */
export function onNewValue(field: FormFieldState, act: () => void) {
  let last = field.value;
  field.addListener(() => {
    if (field.value === last) return;
    last = field.value;
    act();
  });
}

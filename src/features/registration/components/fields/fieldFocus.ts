import { useCallback } from "react";
import type { FormFieldState } from "@/core/forms/FormFieldState";

interface Input {
  focus(): void;
}

interface Frame {
  scrollIntoView(): void;
}

// What stands on the screen for a field.
const inputs = new WeakMap<FormFieldState, Input>();
const frames = new WeakMap<FormFieldState, Frame>();

const useEntry = <Shown>(entries: WeakMap<FormFieldState, Shown>, field: FormFieldState) =>
  useCallback(
    (shown: Shown | null) => {
      if (shown) entries.set(field, shown);
      else entries.delete(field);
    },
    [entries, field],
  );

/** The ref of the input into which the player types a field's value. */
export const useFieldInput = (field: FormFieldState) => useEntry<Input>(inputs, field);

/** The ref of all that is drawn for a field. */
export const useFieldFrame = (field: FormFieldState) => useEntry<Frame>(frames, field);

/** Leads the player to a field that is on the screen: in sight, with the cursor in it. */
export function focusField(field: FormFieldState) {
  frames.get(field)?.scrollIntoView();
  inputs.get(field)?.focus();
}

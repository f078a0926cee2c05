import { useCallback } from "react";
import type { FormFieldState } from "@/core/forms/FormFieldState";

interface Input {
  focus(): void;
}

interface Frame {
  scrollIntoView(): void;
}

// The mounted components of each field.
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

/** Returns the ref for a field's text input. */
export const useFieldInput = (field: FormFieldState) => useEntry<Input>(inputs, field);

/** Returns the ref for a field's outer view. */
export const useFieldFrame = (field: FormFieldState) => useEntry<Frame>(frames, field);

/** Scrolls to a field and focuses its input, if it has one. The field must be mounted. */
export function focusField(field: FormFieldState) {
  frames.get(field)?.scrollIntoView();
  inputs.get(field)?.focus();
}

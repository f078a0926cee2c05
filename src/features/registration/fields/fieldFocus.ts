import { useCallback } from "react";
import type { View } from "react-native";
import type { FormFieldState } from "@/core/forms/FormFieldState";
import { showInSight } from "@/ui_kit/fields/useFieldInSight";

interface Input {
  focus(): void;
}

// What stands on the screen for a field.
const inputs = new WeakMap<FormFieldState, Input>();
const frames = new WeakMap<FormFieldState, View>();

function useEntry<Shown extends object>(
  entries: WeakMap<FormFieldState, Shown>,
  field: FormFieldState,
) {
  return useCallback(
    (shown: Shown | null) => {
      if (shown) entries.set(field, shown);
      else entries.delete(field);
    },
    [entries, field],
  );
}

/** The ref of the input into which the player types a field's value. */
export const useFieldInput = (field: FormFieldState) => useEntry<Input>(inputs, field);

/** The ref of all that is drawn for a field. */
export const useFieldFrame = (field: FormFieldState) => useEntry<View>(frames, field);

/** Leads the player to a field that is on the screen: in sight, with the cursor in it. */
export function focusField(field: FormFieldState) {
  const frame = frames.get(field);
  if (frame) showInSight(frame);
  inputs.get(field)?.focus();
}

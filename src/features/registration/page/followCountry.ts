import { findOptions } from "@/core/forms/fieldOptions";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import { onNewCountry } from "@/core/session/geo";
import type { Disposer } from "@/core/state/Disposer";
import { findFreeFields } from "./findFreeFields";

/**
 * Updates the country fields once the player's country is detected, which may be after the form has
 * opened. `readStep` returns the index of the current step.
 */
export const followCountry = (
  form: RegistrationForm | undefined,
  readStep: () => number,
): Disposer =>
  onNewCountry(() => {
    if (!form) return;
    for (const field of findFreeFields(form, readStep())) {
      const { settings } = field.definition;
      // `false`: the value is a default, and not the player's choice.
      if (settings.type === "country") field.setOptions(findOptions(settings), false);
    }
  });

import { findOptions } from "@/core/forms/fieldOptions";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import { onNewCountry } from "@/core/session/geo";
import type { Disposer } from "@/core/state/Disposer";
import { findFreeFields } from "./findFreeFields";

/** The form may be open before anybody knows where the player is. `readStep` tells which step they see. */
export const followCountry = (
  form: RegistrationForm | undefined,
  readStep: () => number,
): Disposer =>
  onNewCountry(() => {
    if (!form) return;
    for (const field of findFreeFields(form, readStep())) {
      const { settings } = field.definition;
      // What stands there is the form's own choice, not the player's.
      if (settings.type === "country") field.setOptions(findOptions(settings), false);
    }
  });

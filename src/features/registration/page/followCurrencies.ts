import type { Backend } from "@/core/backend/Backend";
import { onNewSession } from "@/core/backend/sessionEvents";
import { findOptions } from "@/core/forms/fieldOptions";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import type { Disposer } from "@/core/state/Disposer";

/** Updates the currencies with each session. The form may be open before the first one. */
export function followCurrencies(backend: Backend, form: RegistrationForm | undefined): Disposer {
  const fields = (form?.steps ?? [])
    .flatMap((step) => step.fields)
    .filter(({ definition }) => definition.settings.type === "currency");
  return onNewSession(backend, () => {
    for (const field of fields) field.setOptions(findOptions(field.definition.settings));
  });
}

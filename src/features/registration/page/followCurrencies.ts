import type { Backend } from "@/core/backend/Backend";
import { onNewSession } from "@/core/backend/sessionEvents";
import { findOptions } from "@/core/forms/fieldOptions";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import type { Disposer } from "@/core/state/Disposer";

/**
 * Updates the choice of currencies with each new session, since the backend sends them with it. The form
 * may be open before the first session.
 */
export function followCurrencies(backend: Backend, form: RegistrationForm | undefined): Disposer {
  const fields = (form?.steps ?? [])
    .flatMap((step) => step.fields)
    .filter(({ definition }) => definition.settings.type === "currency");
  return onNewSession(backend, () => {
    for (const field of fields) field.setOptions(findOptions(field.definition.settings));
  });
}

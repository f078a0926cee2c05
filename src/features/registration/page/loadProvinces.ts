import type { Backend } from "@/core/backend/Backend";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import type { End } from "@/core/state/End";
import { readRegionNames } from "@/features/auth/readRegionNames";
import { buildGetChildRegionsRequest } from "@/features/auth/sessionRequests";

/** Has the backend name a country's provinces, for the field that offers them. */
export function loadProvinces(backend: Backend, country: string, form: RegistrationForm): End {
  const field = form.find("province");
  if (!field) return () => undefined;
  return backend.ask(buildGetChildRegionsRequest(country), (outcome) => {
    if (outcome.status !== "answered") return;
    const names = readRegionNames(outcome.answer, country);
    field.setOptions([...names].map(([value, trCode]) => ({ value, trCode })));
  });
}

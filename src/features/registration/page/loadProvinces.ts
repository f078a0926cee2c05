import type { Backend } from "@/core/backend/Backend";
import { loginValues } from "@/core/brand/loginValues";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import { buildGetChildRegionsRequest, readRegionNames } from "@/core/session/childRegions";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/** In ms, before a failed request is sent again. */
const pause = 5_000;

/**
 * Loads the provinces for the field that offers them. Retries until there's an answer: otherwise nobody
 * could complete a required field.
 */
export function loadProvinces(backend: Backend, form: RegistrationForm | undefined): Disposer {
  const { regionCountry } = loginValues;
  const field = form?.find("province");
  if (!regionCountry || !field) return () => undefined;
  let stopWaiting: Disposer = () => undefined;
  let stopAsking: Disposer = () => undefined;
  const ask = () => {
    stopAsking = backend.request(buildGetChildRegionsRequest(regionCountry), (outcome) => {
      if (outcome.status !== "answered") {
        stopWaiting = after(pause, ask);
        return;
      }
      const names = readRegionNames(outcome.answer, regionCountry);
      field.setOptions([...names].map(([value, trCode]) => ({ value, trCode })));
    });
  };
  ask();
  return () => {
    stopWaiting();
    stopAsking();
  };
}

import type { Backend } from "@/core/backend/Backend";
import { loginValues } from "@/core/brand/loginValues";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import { buildGetChildRegionsRequest, readRegionNames } from "@/core/session/childRegions";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/** Milliseconds until a question that has failed is asked again. */
const pause = 5_000;

/**
 * Has the backend name the provinces of the players' country, for the field that offers them. It asks
 * until there is an answer: without one, nobody gets past a field that has to be filled in.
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

import { betslipValues } from "@/core/brand/betslipValues";
import { openPage } from "./openPage";

/** Some brands have to know where their players bet. It's found out beside the bet, which doesn't wait. */
export function verifyLocation() {
  if (betslipValues.verifiesLocation) openPage("GeolocationVerificationPage");
}

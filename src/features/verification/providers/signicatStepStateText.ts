import { translate } from "@/core/localization/translate";

const names: Readonly<Record<number, string>> = {
  3: "VERIFICATION_FAILED",
  5: "WAITING_CLIENT",
  7: "WAITING_PROVIDER",
};

/** The text for the state of the provider's identity check, which is the profile's `activeStepState`. */
export const signicatStepStateText = (state: number): string =>
  translate(`SIGNICAT.ACTIVE_STEP_STATES.${names[state] ?? "DATA_PROCESSING"}`);

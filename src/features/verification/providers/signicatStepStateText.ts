import { translate } from "@/core/localization/translate";

const names: Readonly<Record<number, string>> = {
  3: "VERIFICATION_FAILED",
  5: "WAITING_CLIENT",
  7: "WAITING_PROVIDER",
};

/** How far the check is, for the player. */
export const signicatStepStateText = (state: number): string =>
  translate(`SIGNICAT.ACTIVE_STEP_STATES.${names[state] ?? "DATA_PROCESSING"}`);

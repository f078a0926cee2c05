import type { PageName } from "./pages";

/** Players stay here until they have confirmed who they are, or log out. */
export const confirmationPage = "KycProcessPage" satisfies PageName;

/**
 * Pages that may open above `confirmationPage`: those that it opens itself, and the one for a login's
 * second factor. All others wait until it has closed.
 */
export const pagesOfConfirmation: readonly PageName[] = [
  confirmationPage,
  "CustomCalendar",
  "InformationPage",
  "TwoFactorCodePage",
];

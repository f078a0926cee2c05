import type { PageName } from "./pages";

/** Players stay here until they have confirmed who they are, or log out. */
export const confirmationPage = "KycProcessPage" satisfies PageName;

/** Where it leads itself, or a login that wants a code once more. All others wait until it has closed. */
export const pagesOfConfirmation: readonly PageName[] = [
  confirmationPage,
  "CustomCalendar",
  "InformationPage",
  "TwoFactorCodePage",
];

import { translate } from "@/core/localization/translate";

/** A text of the form that all limits share. */
export const sayLimit = (key: string, args?: Readonly<Record<string, string>>) =>
  translate(`USER.USER_PAGE.DEPOSIT_LIMITS.TAB.LIMIT.${key}`, args);

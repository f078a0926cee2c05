/*
 * Decides which actions a player can choose to guard with a code by SMS. A fixed table gives each
 * action the backend's id, a label and a test of the site's settings. The exported function reads
 * the settings at each call and runs the tests on them.
 */
import type { SmsConfirmationSettings } from "@/core/config/sections/userProfileSettings";
import { siteConfig } from "@/core/config/siteConfig";

/** An action that a code by SMS may guard. */
interface ConfirmationType {
  /** The backend's id. */
  readonly id: number;
  readonly labelKey: string;
  readonly isOffered: (site: SmsConfirmationSettings["values"]) => boolean;
}

const textAt = (name: string) => `USER.USER_PAGE.SMS_CONFIRMATION.${name}`;

/**
 * The filter keeps this order, so offered actions come out in it, not sorted by id.
 */
const confirmationTypes: readonly ConfirmationType[] = [
  { id: 2, labelKey: textAt("LOGIN"), isOffered: ({ login }) => login.enabled },
  { id: 13, labelKey: textAt("WITHDRAWAL"), isOffered: ({ withdrawal }) => withdrawal.enabled },
  {
    id: 3,
    labelKey: textAt("PASSWORD_CHANGE"),
    isOffered: ({ passwordChange }) => passwordChange.enabled,
  },
  {
    id: 4,
    labelKey: textAt("PERSONAL_DATA"),
    isOffered: ({ personalData }) => personalData.enabled,
  },
  {
    id: 6,
    labelKey: textAt("FORGOT_PASSWORD"),
    isOffered: ({ forgotPassword }) => forgotPassword.enabled,
  },
  { id: 24, labelKey: textAt("TWO_FACTOR"), isOffered: ({ twoFactor }) => twoFactor.enabled },
];

/** The actions that the site's players can choose from. */
export function offeredConfirmationTypes(): readonly ConfirmationType[] {
  // With the main setting off, the result is empty whatever the single actions say.
  const { enabled, values } =
    siteConfig().options.userProfileSettings.security.values.smsConfirmation;
  return enabled ? confirmationTypes.filter(({ isOffered }) => isOffered(values)) : [];
}

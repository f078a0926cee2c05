import type { Backend } from "@/core/backend/Backend";
import type { SmsConfirmationSettings } from "@/core/config/sections/userProfileSettings";
import { siteConfig } from "@/core/config/siteConfig";
import { showFailure } from "@/core/feedback/showRefusal";
import { fetchConfirmationTypes } from "./fetchConfirmationTypes";

/**
 * Whether the player has chosen to be asked a code for this, where the site lets them. Nothing when the
 * backend can't say so: then they have heard why. `id` is how it numbers the action.
 */
export async function wantsActionCode(
  backend: Backend,
  action: keyof SmsConfirmationSettings["values"],
  id: number,
): Promise<boolean | undefined> {
  const { enabled, values } = siteConfig().options.userProfileSettings.security;
  const { smsConfirmation } = values;
  if (!enabled || !smsConfirmation.enabled || !smsConfirmation.values[action].enabled) return false;
  const { outcome, types } = await fetchConfirmationTypes(backend);
  if (outcome.status === "answered") return types.includes(id);
  showFailure(outcome);
  return undefined;
}

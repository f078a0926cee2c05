import type { Backend } from "@/core/backend/Backend";
import type { SmsConfirmationSettings } from "@/core/config/sections/userProfileSettings";
import { siteConfig } from "@/core/config/siteConfig";
import { showFailure } from "@/core/feedback/showRefusal";
import { fetchConfirmationTypes } from "./fetchConfirmationTypes";

/**
 * Whether the player wants to be asked for a code before this action, where the site offers that.
 * `undefined` if the request failed: players have then been told why. `id` is the action's number at the
 * backend.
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

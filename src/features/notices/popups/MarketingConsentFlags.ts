/*
 * Defines the player's choice for the five advertising channels and turns it into the backend
 * command that stores it.
 */
import type { Command } from "@/core/backend/protocol";

/** By which ways the player wants advertising. */
export interface MarketingConsentFlags {
  readonly email: boolean;
  readonly sms: boolean;
  readonly push: boolean;
  readonly phone: boolean;
  readonly internal: boolean;
}

/**
 * All five flags are sent each time, also those that are false. The rid is fixed, and the tests of
 * PopupController answer the request by it.
 */
export const buildConsentRequest = (flags: MarketingConsentFlags): Command => ({
  command: "update_client_gdpr_terms",
  params: {
    subscribe_to_internal_message: flags.internal,
    subscribe_to_push_notification: flags.push,
    subscribe_to_email: flags.email,
    subscribe_to_sms: flags.sms,
    subscribe_to_phone_call: flags.phone,
  },
  rid: "UPDATE_CLIENT_GDPR_TERMS",
});

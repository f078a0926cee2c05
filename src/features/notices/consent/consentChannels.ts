/*
 * Builds the list of offered channels from a fixed table, less those that the brand's values hide.
 */
import { noticeValues } from "@/core/brand/noticeValues";
import type { ConsentChannel } from "@/core/session/MarketingConsentFlags";

/**
 * The order of these entries is the display order. The Record type demands a text for each
 * channel, so a new one can't be forgotten.
 */
const texts: Readonly<Record<ConsentChannel, string>> = {
  email: "EMAIL",
  sms: "SMS",
  push: "PUSH_NOTIFICATION",
  phone: "PHONE_CALL",
  internal: "INTERNAL_MESSAGES",
};

/** The channels that this brand offers, in display order, with their text keys. */
export function consentChannels(): readonly (readonly [ConsentChannel, string])[] {
  // Only channels named here can be hidden; the others pass the filter untouched.
  const hidden = {
    push: !noticeValues.showsPushChannel,
    internal: !noticeValues.showsInternalMessageChannel,
  };
  return (Object.entries(texts) as [ConsentChannel, string][])
    .filter(([channel]) => !(channel in hidden && hidden[channel as keyof typeof hidden]))
    .map(([channel, name]) => [channel, `USER.USER_PAGE.PREFERENCES.${name}`]);
}

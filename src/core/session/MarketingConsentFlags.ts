import type { JsonObject } from "@/core/backend/protocol";
import { asBoolean } from "../parsing/singleValues";

/** The part of the site that marketing messages are about. */
export type ConsentProduct = "sport" | "casino";

/** The backend's names for the channels of marketing messages. */
const channels = {
  internal: "internal_message",
  push: "push_notification",
  email: "email",
  sms: "sms",
  phone: "phone_call",
} as const;

export type ConsentChannel = keyof typeof channels;

/** The channels on which the player allows advertising. */
export type MarketingConsentFlags = Readonly<Record<ConsentChannel, boolean>>;

const starts = { sport: "subscribe_to_", casino: "is_subscribe_to_casino_" };

const entries = Object.entries(channels) as [ConsentChannel, string][];

/** Reads the consents from the profile. A missing value counts as no. */
export const readConsents = (profile: JsonObject, product: ConsentProduct) =>
  Object.fromEntries(
    entries.map(([channel, name]) => [
      channel,
      asBoolean(profile[`${starts[product]}${name}`]) ?? false,
    ]),
  ) as MarketingConsentFlags;

/** Applies a push. Returns the same object if nothing changes. */
export function updateConsents(
  flags: MarketingConsentFlags,
  delta: JsonObject,
  product: ConsentProduct,
): MarketingConsentFlags {
  const next = readConsents({ ...writeConsents(flags, product), ...delta }, product);
  return entries.every(([channel]) => next[channel] === flags[channel]) ? flags : next;
}

export const writeConsents = (flags: MarketingConsentFlags, product: ConsentProduct = "sport") =>
  Object.fromEntries(
    entries.map(([channel, name]) => [`${starts[product]}${name}`, flags[channel]]),
  );

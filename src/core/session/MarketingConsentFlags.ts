import type { JsonObject } from "@/core/backend/protocol";
import { asBoolean } from "../parsing/singleValues";

/** Of which part of the site advertising may speak. */
export type ConsentProduct = "sport" | "casino";

/** The backend's names for the ways by which advertising may come. */
const channels = {
  internal: "internal_message",
  push: "push_notification",
  email: "email",
  sms: "sms",
  phone: "phone_call",
} as const;

export type ConsentChannel = keyof typeof channels;

/** By which ways the player wants advertising. */
export type MarketingConsentFlags = Readonly<Record<ConsentChannel, boolean>>;

const starts = { sport: "subscribe_to_", casino: "is_subscribe_to_casino_" };

const entries = Object.entries(channels) as [ConsentChannel, string][];

/** As the profile has them: whoever hasn't said yes has said no. */
export const readConsents = (profile: JsonObject, product: ConsentProduct) =>
  Object.fromEntries(
    entries.map(([channel, name]) => [
      channel,
      asBoolean(profile[`${starts[product]}${name}`]) ?? false,
    ]),
  ) as MarketingConsentFlags;

/** What a push tells of them. The same object where it tells nothing new. */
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

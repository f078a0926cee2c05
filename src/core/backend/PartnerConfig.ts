import type { Decimal } from "decimal.js";
import { siteConfig } from "@/core/config/siteConfig";
import { isJsonObject } from "../parsing/isJsonObject";
import { lenientList, readLenient, tryToRead } from "../parsing/readLenient";
import {
  anyButZero,
  at,
  boolean,
  decimal,
  decimals,
  highest,
  type Infer,
  integer,
  list,
  optional,
  type Schema,
  text,
} from "../parsing/schemas";
import type { JsonObject } from "./protocol";

/** Amounts by currency. One that can't be parsed is left out, which means no limit. */
const byCurrency =
  (read: Schema<Decimal | undefined>): Schema<Readonly<Record<string, Decimal>>> =>
  (raw, path) => {
    const amounts = Object.entries(isJsonObject(raw) ? raw : {}).flatMap(([code, amount]) => {
      const value = tryToRead(() => read(amount, `${path}.${code}`), path);
      return value ? [[code, value] as const] : [];
    });
    return Object.fromEntries(amounts);
  };

const restrictionTypes = ["exclusive", "inclusive"] as const;

/** "exclusive": all countries but the listed ones. "inclusive": only those. */
const countryRestrictionType: Schema<(typeof restrictionTypes)[number] | "unknown"> = (raw) =>
  restrictionTypes[raw as number] ?? "unknown";

const shape = {
  maxOddForMultipleDud: decimal(0),
  maxPayout: decimal(0),
  minDudStakes: byCurrency(decimal()),
  minSubDudStakes: byCurrency(decimal()),
  liveMaxStake: byCurrency(highest()),
  supportedCurrencies: lenientList(list(text())),
  regCurns: lenientList(list(text())),
  smsRestrictions: lenientList(list(integer())),
  countryRestrictions: lenientList(list(integer())),
  smsCodeActivePeriod: integer(),
  countryRestrictionType,
  twoFactorEnabled: boolean(),
  dudBuilderEnabled: boolean(),
  dudBuilderIhEnabled: boolean(),
  oddsRaisedPercent: decimal(0),
  minimumOfferAmount: decimal(0),
  isCounterOfferAvailable: anyButZero,
  isSuperbetOnLive: boolean(),
  isSuperbetOnPrematch: boolean(),
  priceDecimals: decimals(2),
  priceRoundMethod: integer(),
  multiplePossiblewinRoundMethod: optional(integer()),
  multiplePriceDecimals: decimals(undefined),
  requirePasswordForSelfExclusion: boolean(),
  isUsingLoyaltyProgram: boolean(),
  currency: text(),
  taxIntegrationType: integer(),
  taxPercent: decimal(0),
  /** -1: no tax. */
  taxType: integer(-1),
  taxAmountRanges: lenientList(
    list({
      from: decimal(0),
      to: decimal(0),
      type: integer(),
      entireAmount: boolean(),
      percent: decimal(0),
    }),
  ),
  verificationChannelTypes: at("verificaition_channel_types", lenientList(list(integer()))),
  isLoyaltyV2: at("is_loyalty_v2", boolean()),
  excludeBoostedSelectionsFromBonuses: boolean(),
  bbMaxDudEnabled: boolean(),
};

type Read = Infer<typeof shape>;

/** The partner's rules for bets and accounts, as the backend gives them with each session. */
export interface PartnerConfig extends Read {
  readonly multiplePossiblewinRoundMethod: number;
  readonly multiplePriceDecimals: number;
}

export type TaxAmountRange = PartnerConfig["taxAmountRanges"][number];

/** An invalid value gets its default, the others stay. */
export function readPartnerConfig(raw: JsonObject): PartnerConfig {
  const config = readLenient(shape, raw, "partner configuration");
  return {
    ...config,
    multiplePriceDecimals: config.multiplePriceDecimals ?? config.priceDecimals,
    multiplePossiblewinRoundMethod:
      config.multiplePossiblewinRoundMethod ??
      siteConfig().bettingOptions.multiplePossibleWinRoundMethod,
  };
}

/** Applies until the first session begins, and to sessions without a partner configuration. */
export const defaultPartnerConfig: PartnerConfig = {
  ...readLenient(shape, {}, ""),
  supportedCurrencies: ["EUR"],
  multiplePriceDecimals: 2,
  multiplePossiblewinRoundMethod: 0,
};

let current = defaultPartnerConfig;

/**
 * The partner's rules for bets and accounts in the current session, or in the last one while
 * disconnected.
 */
export const partnerConfig = (): PartnerConfig => current;

export function setPartnerConfig(next = defaultPartnerConfig) {
  current = next;
}

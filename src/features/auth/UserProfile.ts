import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { lenientList, money, readLenient } from "@/core/parsing/readLenient";
import {
  at,
  boolean,
  decimal,
  each,
  type Infer,
  integer,
  list,
  object,
  type Schema,
  text,
} from "@/core/parsing/schemas";
import { asNumber } from "@/core/parsing/singleValues";
import {
  type ConsentProduct,
  type MarketingConsentFlags,
  readConsents,
} from "@/core/session/MarketingConsentFlags";
import {
  type UserVerificationInfo,
  verificationFields,
  withPendingSteps,
} from "./UserVerificationInfo";

/** `undefined` if it's no number: the backend isn't consistent here. */
const anyNumber: Schema<number | undefined> = (raw) => asNumber(raw);

const personal = {
  ...each(text(), "id", "name", "username", "firstName", "middleName", "lastName", "birthDate"),
  ...each(text(), "birthRegion", "birthCity", "gender", "email", "phone", "docNumber"),
  ...each(text(), "personalId", "iban", "swiftCode"),
  ...each(text(), "countryCode", "province", "city", "zipCode", "address"),
  ownerId: anyNumber, // id of the main account, for an account in another currency
  ...each(anyNumber, "status", "clientPepStatus", "depositCount"),
  ...each(anyNumber, "partnerClientCategoryId", "sportsbookProfileId"),
};

const loyalty = {
  levelId: at("loyalty_level_id", integer()),
  levelName: at("loyalty_level_name", text("1")),
  points: at("loyalty_point", decimal()),
  earnedPoints: at("loyalty_earned_points", decimal()),
  lastEarnedPoints: at("loyalty_last_earned_points", decimal()),
  exchangedPoints: at("loyalty_exchanged_points", decimal()),
  minExchangePoint: at("loyalty_min_exchange_point", integer()),
  maxExchangePoint: at("loyalty_max_exchange_point", integer()),
  pointUsagePeriod: at("loyalty_point_usage_period", integer()),
};

const account = { currency: text() };

const balance = {
  ...each(money, "balance", "frozenBalance", "sportBonus"),
  ...each(money, "bonusBalance", "bonusMoney", "bonusWinBalance"),
  ...each(money, "casinoBalance", "casinoBonus", "casinoBonusWin"),
  isBonusAllowed: boolean(true),
  isSuperDudAvailable: boolean(),
  isTaxApplicable: boolean(),
};

const session = {
  activeTimeInCasino: integer(), // in seconds
  sessionDuration: anyNumber, // in minutes
  regDate: text(),
  lastLoginDate: integer(),
  lastDepositTime: anyNumber,
  termsAcceptanceDate: at("terms_and_conditions_acceptance_date", text()),
  termsVersion: at("terms_and_conditions_version", text()),
};

const wallet = {
  clientId: at("ClientId", integer()),
  currencyId: at("CurrencyId", text()),
  balance: at("Balance", money),
};

export type UserPersonalInfo = Infer<typeof personal>;
export type UserLoyaltyInfo = Infer<typeof loyalty>;
export type UserSessionInfo = Infer<typeof session>;

/** The balance of the player's account in a further currency. */
export type UserWalletModel = Infer<typeof wallet>;

export interface UserBalance extends Infer<typeof account & typeof balance> {
  readonly wallets: readonly UserWalletModel[];
}

/** All that the app knows about the logged-in player. */
export interface UserProfile {
  readonly personal: UserPersonalInfo;
  readonly loyalty: UserLoyaltyInfo;
  readonly balance: UserBalance;
  readonly session: UserSessionInfo;
  readonly verification: UserVerificationInfo;
  /** Channels through which the player accepts advertising. */
  readonly consents: Readonly<Record<ConsentProduct, MarketingConsentFlags>>;
  /**
   * By bet id: the bookmaker's replies to super bets, which are bets above the stake limit. Later
   * replies arrive in `PlayerUpdate`.
   */
  readonly superDuds: JsonObject;
}

const readAccount = object(account);

/**
 * Missing or malformed values get their defaults, but malformed amounts become NaN. Throws only if the
 * currency is malformed: no amount would have a meaning.
 */
export const readUserProfile = (raw: JsonObject): UserProfile => ({
  personal: readLenient(personal, raw, "profile"),
  loyalty: readLenient(loyalty, raw, "profile"),
  balance: {
    ...readAccount(raw, "profile"),
    ...readLenient(balance, raw, "profile"),
    wallets: [],
  },
  session: readLenient(session, raw, "profile"),
  verification: withPendingSteps(readLenient(verificationFields, raw, "profile")),
  consents: { sport: readConsents(raw, "sport"), casino: readConsents(raw, "casino") },
  superDuds: isJsonObject(raw.super_dud) ? raw.super_dud : {},
});

const readWalletList = lenientList(list(wallet));

export const readWallets = (raw: Json | undefined) => readWalletList(raw, "wallets");

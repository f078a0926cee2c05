/*
 * Turns one raw payment entry of the CMS into a typed record that the method list, the forms and
 * the payment flow can read. `parsePaymentSystem` does this in one pass: it reads the id and name
 * first, because later fields depend on them, then picks texts by language and limits and taxes by
 * currency. The result is a snapshot, so after a change of language or currency the entry has to
 * be parsed again.
 */
import type { Decimal } from "decimal.js";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";
import type { CMSConfigPaymentModel } from "@/core/content/CmsSettings";
import { resolveCmsImageUrl } from "@/core/content/cmsImages";
import { plainText } from "@/core/formats/plainText";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import type { BalanceKind } from "@/core/navigation/pages";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asBoolean, asInteger, toNumber, toText } from "@/core/parsing/singleValues";
import { currentCurrency } from "@/core/session/currentCurrency";
import { type PaymentFormField, parsePaymentFormFields } from "./PaymentFormField";
import { type PaymentGroup, paymentGroups } from "./paymentGroups";

/**
 * The CMS taxes and the backend's list of ids use the key "withdraw" instead, so code that crosses
 * over has to map the name. The value itself also ends up in the return URL as `paymentType`.
 */
export type PaymentDirection = "deposit" | "withdrawal";

/** A method's limits and fees in the player's currency, as written in the CMS; empty if missing. */
export interface PaymentLimits {
  readonly depositFee: string;
  readonly minDeposit: string;
  readonly maxDeposit: string;
  readonly minWithdraw: string;
  readonly maxWithdraw: string;
  readonly withdrawProcessTime: string;
}

/** A payment method for deposits, withdrawals or both. */
export interface PaymentSystemModel {
  /**
   * Matched against the ids that the backend offers; if two entries share an id, the first one in
   * the catalogue wins.
   */
  readonly paymentId: number;
  readonly image: string;
  /** The internal name, for analytics. */
  readonly name: string;
  readonly displayName: string;
  /** Money is paid over the counter of a shop. */
  readonly hasDudShops: boolean;
  readonly cryptoPayment: boolean;
  /** Keys of the texts that explain it. */
  readonly depositInfoTextKey: string;
  readonly withdrawInfoTextKey: string;
  /**
   * Whether the form (for a deposit, or for a withdrawal) depends on the player's saved cards and
   * accounts. The backend sends it then.
   */
  readonly depositSaveable: boolean;
  readonly withdrawSaveable: boolean;
  readonly info: PaymentLimits;
  /**
   * Methods are sorted by this in ascending order; equal values keep the backend's order, since
   * the sort is stable.
   */
  readonly order: number;
  readonly depositFormFields: readonly PaymentFormField[];
  readonly withdrawFormFields: readonly PaymentFormField[];
  readonly depositProducts: readonly string[];
  readonly withdrawProducts: readonly string[];
  readonly paymentGroup: PaymentGroup;
  /** In percent, for the player's currency. */
  readonly depositTax?: Decimal;
  readonly withdrawTax?: Decimal;
}

/**
 * The limits stay text because the CMS may write "No Limit" instead of a number; `readLimit`
 * interprets them later.
 */
export const parsePaymentLimits = (raw: JsonObject): PaymentLimits => ({
  depositFee: toText(raw.depositFee),
  minDeposit: toText(raw.minDeposit),
  maxDeposit: toText(raw.maxDeposit),
  minWithdraw: toText(raw.minWithdraw),
  maxWithdraw: toText(raw.maxWithdraw),
  withdrawProcessTime: toText(raw.withdrawProcessTime),
});

/** Reads a method from the CMS. Missing fields get defaults. */
export function parsePaymentSystem(
  item: JsonObject,
  taxes?: CMSConfigPaymentModel["paymentMethodTaxMaps"],
): PaymentSystemModel {
  const paymentId = asInteger(item.paymentId) ?? 0;
  const name = toText(item.name);
  const translations = mapOf(item.translations);
  const own = mapOf(translations[languageCodeFor("long")]);
  const usual = mapOf(translations.default);
  // Falls back key by key: if the player's language has only `displayName`, `deposit` still comes
  // from the default texts. An empty text counts as present and stops the fallback.
  const translated = (key: string) => own[key] ?? usual[key];
  const source = toText(item.src);
  // A filled `src` takes precedence over `image`, which is used unresolved. Without a translated
  // key, the name "card" leads to "deposit_info_card". A group number outside the list falls back
  // to the first group.
  return {
    paymentId,
    image: source ? resolveCmsImageUrl(source, siteConfig().cms.mediaUrl) : toText(item.image),
    name,
    displayName: plainText(toText(translated("displayName") ?? item.displayName)),
    hasDudShops: asBoolean(item.hasDudShops) ?? false,
    cryptoPayment: asBoolean(item.cryptoPayment) ?? false,
    depositInfoTextKey: toText(translated("deposit") ?? `deposit_info_${name}`),
    withdrawInfoTextKey: toText(translated("withdraw") ?? `withdraw_info_${name}`),
    depositSaveable: asBoolean(item.depositSaveable) ?? false,
    withdrawSaveable: asBoolean(item.withdrawSaveable) ?? false,
    info: parsePaymentLimits(mapOf(mapOf(item.info)[currentCurrency()])),
    order: toNumber(item.order),
    depositFormFields: parsePaymentFormFields(item.depositFormFields),
    withdrawFormFields: parsePaymentFormFields(item.withdrawFormFields),
    depositProducts: productsOf(item.depositProducts),
    withdrawProducts: productsOf(item.withdrawProducts),
    paymentGroup:
      paymentGroups[asInteger(item.paymentGroup) ?? 0] ?? (paymentGroups[0] as PaymentGroup),
    depositTax: findTax(taxes?.deposit, paymentId),
    withdrawTax: findTax(taxes?.withdraw, paymentId),
  };
}

/**
 * Derived from the deposit side but also used for withdrawals, so both lists need the same shape.
 */
type Taxes = CMSConfigPaymentModel["paymentMethodTaxMaps"]["deposit"];

/**
 * Undefined if the taxes, the method's entry or the currency is missing, which differs from a tax
 * of 0.
 */
const findTax = (taxes: Taxes | undefined, paymentId: number) =>
  taxes?.find(({ id }) => id === paymentId)?.taxes.get(currentCurrency());

/**
 * Lets lookups be nested without checks: a missing level becomes an empty object, whose keys are
 * all undefined.
 */
const mapOf = (raw: Json | undefined): JsonObject => (isJsonObject(raw) ? raw : {});

const bothBalances: readonly BalanceKind[] = ["sport", "casino"];

/**
 * Only a value that isn't a list means both balances; an empty list stays empty.
 */
const productsOf = (raw: Json | undefined): readonly string[] =>
  Array.isArray(raw) ? raw.map(toText) : bothBalances;

/*
 * Turns the backend's list of share purchases into one item for each pair of collection and
 * currency. readInvestments parses the answer, groups the balances by a key made of both, and has
 * buildInvestmentItem sum up each group. Within the two halves of the result, items keep the order
 * in which their groups first turned up.
 */
import { Decimal } from "decimal.js";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { at, decimal, type Infer, integer, list, object, text } from "@/core/parsing/schemas";
import { collectionShape } from "./InvestBookTab";

const nftBalance = {
  currency: text("AMD"),
  collectionId: at("collectionId", integer()),
  balance: decimal(),
  collectionData: at("collectionData", {
    ...collectionShape,
    /** In percent of what is sold back. */
    serviceFee: at("serviceFee", decimal()),
    /** In UTC; empty if unknown. */
    rewardDate: text(),
  }),
};

/** The shares from one purchase. */
type NftBalance = Infer<typeof nftBalance>;

const answer = object({ found: at("Data", list(nftBalance)) });

/** All that the player holds of one collection, in one currency. */
export interface InvestmentItem {
  readonly key: string;
  readonly collectionId: number;
  readonly name: string;
  readonly collectionImage: string;
  readonly total: Decimal;
  readonly currency: string;
  readonly rewardDate: string;
  readonly serviceFee: Decimal;
}

/** Investments that can still be sold come first. */
export function readInvestments({ data }: Pick<CustomCorvexAnswer, "data">) {
  const { found } = answer(data, "investments");
  const groups = new Map<string, NftBalance[]>();
  for (const balance of found) {
    // Only balances below 0 are skipped. One of exactly 0 still makes an item, which then lands in
    // the second half of the result.
    if (balance.balance.lt(0)) continue;
    // Balances of 5 and 7 for collection 3 in EUR share the key "3 EUR" and become one item with a
    // total of 12.
    const key = `${balance.collectionId} ${balance.currency}`;
    groups.set(key, [...(groups.get(key) ?? []), balance]);
  }
  const items = [...groups].map(([key, balances]) => buildInvestmentItem(key, balances));
  return [
    ...items.filter(({ total }) => total.gt(0)),
    ...items.filter(({ total }) => !total.gt(0)),
  ];
}

function buildInvestmentItem(key: string, balances: readonly NftBalance[]): InvestmentItem {
  // The cast holds because a group is created together with its first balance, so it is never
  // empty.
  const [first] = balances as [NftBalance];
  const { name, collectionImage, rewardDate, serviceFee } = first.collectionData;
  return {
    key,
    collectionId: first.collectionId,
    name,
    collectionImage,
    total: balances.reduce((sum, { balance }) => sum.plus(balance), new Decimal(0)),
    currency: first.currency,
    rewardDate,
    serviceFee,
  };
}

import { Decimal } from "decimal.js";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { lenientList } from "@/core/parsing/readLenient";
import {
  at,
  decimal,
  type Infer,
  list,
  object,
  type Schema,
  type Shape,
  text,
} from "@/core/parsing/schemas";
import { toText } from "@/core/parsing/singleValues";

/** For values that are only shown. Avoids notations such as "1e-7" for small numbers. */
const asWritten: Schema<string> = (raw) =>
  typeof raw === "number" ? new Decimal(raw).toFixed() : toText(raw);

/** Reads a list of records. If there are none, the backend may send something other than a list. */
function entries<Members extends Shape>(shape: Members): Schema<readonly Infer<Members>[]> {
  const read = lenientList(list(shape));
  return (raw, path) => (Array.isArray(raw) ? read(raw, path) : []);
}

const stakeBalance = {
  /** The tokens that are staked. */
  balance: decimal(),
  /** The reward rate per year, in percent. */
  rate: text(),
};

const stakeReward = { date: asWritten, clientId: asWritten, fee: asWritten };

const stakeHistoryEntry = {
  id: asWritten,
  date: asWritten,
  clientId: asWritten,
  amount: asWritten,
  /** "0" until the operation has gone through. */
  orderId: asWritten,
  type: asWritten,
};

export type StakeBalance = Infer<typeof stakeBalance>;
export type StakeReward = Infer<typeof stakeReward>;
export type StakeHistoryEntry = Infer<typeof stakeHistoryEntry>;

const read =
  <Value>(schema: Schema<Value>) =>
  ({ data }: Pick<CustomCorvexAnswer, "data">): Value =>
    object({ found: at("data", schema) })(data, "staking").found as Value;

export const readStakeBalance = read(object(stakeBalance));
export const readStakeRewards = read(entries(stakeReward));
export const readStakeHistory = read(entries(stakeHistoryEntry));

const rates = object({ currencies: at("details.currencies", list({ amount: asWritten })) });

/** The first of the requested rates. */
export const readTokenPrice = ({ data }: Pick<CustomCorvexAnswer, "data">): string =>
  rates(data, "rates").currencies[0]?.amount ?? "";

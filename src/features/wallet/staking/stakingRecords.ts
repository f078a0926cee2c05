import { Decimal } from "decimal.js";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import {
  at,
  decimal,
  group,
  type Kind,
  list,
  type Shape,
  text,
  type ValueOf,
} from "@/core/parsing/kinds";
import { listOfReadable } from "@/core/parsing/readEach";
import { toText } from "@/core/parsing/singleValues";

/** As the backend writes it, number or text: these are only shown. Small numbers keep their zeros. */
const asWritten: Kind<string> = (found) =>
  typeof found === "number" ? new Decimal(found).toFixed() : toText(found);

/** Where there are none, the backend may give something else than a list. */
function entries<Members extends Shape>(shape: Members): Kind<readonly ValueOf<Members>[]> {
  const read = listOfReadable(list(shape));
  return (found, path) => (Array.isArray(found) ? read(found, path) : []);
}

const stakeBalance = {
  /** The tokens that are staked. */
  balance: decimal(),
  /** What they bring in a year, in percent. */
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

export type StakeBalance = ValueOf<typeof stakeBalance>;
export type StakeReward = ValueOf<typeof stakeReward>;
export type StakeHistoryEntry = ValueOf<typeof stakeHistoryEntry>;

/** All of staking's answers hold what was asked for there. */
const read =
  <Value>(kind: Kind<Value>) =>
  ({ data }: Pick<CustomCorvexAnswer, "data">): Value =>
    group({ found: at("data", kind) })(data, "staking").found as Value;

export const readStakeBalance = read(group(stakeBalance));
export const readStakeRewards = read(entries(stakeReward));
export const readStakeHistory = read(entries(stakeHistoryEntry));

const rates = group({ currencies: at("details.currencies", list({ amount: asWritten })) });

/** The first of the rates that were asked for. */
export const readTokenPrice = ({ data }: Pick<CustomCorvexAnswer, "data">): string =>
  rates(data, "rates").currencies[0]?.amount ?? "";

import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { mapsOf } from "@/core/backend/listOf";
import { readJsonPath } from "@/core/backend/readJsonPath";
import { at, decimal, group, integer, type ValueOf } from "@/core/config/kinds";

const reward = { id: at("Id", integer()), amount: at("Amount", decimal()) };

/** The points that a player has at one partner. */
export type ClientReward = ValueOf<typeof reward>;

const read = group(reward);

/** Who has never got any has none. */
export function readClientReward(answer: Pick<CustomCorvexAnswer, "data">): ClientReward {
  const [found = {}] = mapsOf(readJsonPath(answer, ["details"], "list"));
  return read(found, "reward");
}

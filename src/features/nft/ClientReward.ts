import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { at, decimal, group, integer, type ValueOf } from "@/core/parsing/kinds";
import { mapsOf } from "@/core/parsing/listOf";
import { readJsonPath } from "@/core/parsing/readJsonPath";

const reward = { id: at("Id", integer()), amount: at("Amount", decimal()) };

/** The points that a player has at one partner. */
export type ClientReward = ValueOf<typeof reward>;

const read = group(reward);

/** Who has never got any has none. */
export function readClientReward(answer: Pick<CustomCorvexAnswer, "data">): ClientReward {
  const [found = {}] = mapsOf(readJsonPath(answer, ["details"], "list"));
  return read(found, "reward");
}

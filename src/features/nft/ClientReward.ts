import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { objectsOf } from "@/core/parsing/listOf";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { at, decimal, type Infer, integer, object } from "@/core/parsing/schemas";

const reward = { id: at("Id", integer()), amount: at("Amount", decimal()) };

/** The points that a player has at one partner. */
export type ClientReward = Infer<typeof reward>;

const read = object(reward);

/** An empty list means that the player never got any points. */
export function readClientReward(answer: Pick<CustomCorvexAnswer, "data">): ClientReward {
  const [raw = {}] = objectsOf(readJsonPath(answer, ["details"], "list"));
  return read(raw, "reward");
}

import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { at, decimal, integer, list, text, type ValueOf, words } from "@/core/parsing/kinds";
import { listOfReadable } from "@/core/parsing/readEach";
import { readJsonPath } from "@/core/parsing/readJsonPath";

const gift = {
  name: words(),
  logo: text(),
  price: decimal(), // in points
  count: at("giftsCount", integer()),
};

/** Something that the player has won on the partner's own site and not fetched yet. */
export type PendingGift = ValueOf<typeof gift>;

const readGifts = listOfReadable(list(gift));

export const readPendingGifts = (
  answer: Pick<CustomCorvexAnswer, "data">,
): readonly PendingGift[] =>
  readGifts(readJsonPath(answer, ["details", "Data"], "list"), "pending gifts");

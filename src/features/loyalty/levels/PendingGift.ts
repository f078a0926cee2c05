/*
 * Reads the gifts waiting for the player from a backend answer: the list is taken from
 * details.Data, each entry is checked against the schema below, and its count comes from the field
 * giftsCount.
 */
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { lenientList } from "@/core/parsing/readLenient";
import { at, decimal, type Infer, integer, list, strippedText, text } from "@/core/parsing/schemas";

const gift = {
  name: strippedText(),
  logo: text(),
  price: decimal(), // in points
  count: at("giftsCount", integer()),
};

/** An NFT from the loyalty programme that the player hasn't claimed yet. */
export type PendingGift = Infer<typeof gift>;

const readGifts = lenientList(list(gift));

export const readPendingGifts = (
  answer: Pick<CustomCorvexAnswer, "data">,
): readonly PendingGift[] =>
  readGifts(readJsonPath(answer, ["details", "Data"], "list"), "pending gifts");

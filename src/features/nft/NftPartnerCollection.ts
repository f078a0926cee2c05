import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { readAmount } from "@/core/formats/readAmount";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { lenientList } from "@/core/parsing/readLenient";
import {
  at,
  decimal,
  type Infer,
  integer,
  list,
  type Schema,
  strippedText,
  text,
} from "@/core/parsing/schemas";

/** Partners send it as a number or a string; anything else counts as 0. */
const price: Schema<ReturnType<ReturnType<typeof decimal>>> = (raw, path) => {
  const isAmount = typeof raw === "number" || typeof raw === "string";
  return decimal()(isAmount && readAmount(raw) ? raw : 0, path);
};

const collection = {
  collectionId: at("collectionId", integer()),
  name: strippedText(),
  logo: text(),
  slug: text(),
  /** In reward points. */
  price,
};

/** NFTs that players get for their points. */
export type NftPartnerCollection = Infer<typeof collection>;

const read = lenientList(list(collection));

/** Invalid ones are left out. */
export const readNftCollections = (
  answer: Pick<CustomCorvexAnswer, "data">,
): readonly NftPartnerCollection[] =>
  read(readJsonPath(answer, ["details", "Data"], "list"), "NFT collections");

import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { readAmount } from "@/core/formats/readAmount";
import {
  at,
  decimal,
  integer,
  type Kind,
  list,
  text,
  type ValueOf,
  words,
} from "@/core/parsing/kinds";
import { listOfReadable } from "@/core/parsing/readEach";
import { readJsonPath } from "@/core/parsing/readJsonPath";

/** Partners write it as a number or as a text; whatever is neither costs nothing. */
const price: Kind<ReturnType<ReturnType<typeof decimal>>> = (found, path) => {
  const isAmount = typeof found === "number" || typeof found === "string";
  return decimal()(isAmount && readAmount(found) ? found : 0, path);
};

const collection = {
  collectionId: at("collectionId", integer()),
  name: words(),
  logo: text(),
  slug: text(),
  /** In points. */
  price,
};

/** NFTs that players get for their points. */
export type NftPartnerCollection = ValueOf<typeof collection>;

const read = listOfReadable(list(collection));

/** One that can't be read doesn't cost the others. */
export const readNftCollections = (
  answer: Pick<CustomCorvexAnswer, "data">,
): readonly NftPartnerCollection[] =>
  read(readJsonPath(answer, ["details", "Data"], "list"), "NFT collections");

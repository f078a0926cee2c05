import {
  type Infer,
  integer,
  list,
  type Schema,
  schemaError,
  strippedText,
  text,
} from "../parsing/schemas";
import { cmsMedia } from "./cmsMedia";
import { cmsItem, cmsList } from "./cmsSchemas";
import { cmsLoyaltyUrl } from "./cmsUrls";
import { fetchCmsList } from "./fetchCmsList";

const level = {
  id: integer(),
  alias: text(), // its number within the group
  order: integer(),
  minPoint: integer(),
  maxPoint: integer(),
};

const fields = {
  id: integer(),
  alias: text(),
  order: integer(),
  title: strippedText(),
  src: cmsMedia, // the group's picture
  levelColor: text(),
  items: list(cmsItem(level)),
};

export type LoyaltyGroupLevel = Infer<typeof level>;

/** A few levels of the loyalty programme that share a name, such as silver. */
export interface LoyaltyLevelGroup extends Infer<typeof fields> {
  /** The group's levels, from the lowest. */
  readonly items: readonly LoyaltyGroupLevel[];
  readonly first: LoyaltyGroupLevel;
  readonly last: LoyaltyGroupLevel;
}

const readGroup = cmsItem(fields);

const parseLoyaltyLevelGroup: Schema<LoyaltyLevelGroup> = (raw, path) => {
  const read = readGroup(raw, path);
  const [first, last] = [read.items[0], read.items.at(-1)];
  if (!first || !last) throw schemaError(`${path}.items`, "a list with levels");
  return { ...read, first, last };
};

const readGroups = cmsList(parseLoyaltyLevelGroup);

export const fetchLoyaltyGroups = async (signal?: AbortSignal) =>
  readGroups(await fetchCmsList(cmsLoyaltyUrl("groups"), signal), "loyalty groups");

/** The group that holds a level, where one does. */
export const findLoyaltyGroup = (groups: readonly LoyaltyLevelGroup[], levelId: number) =>
  groups.find(({ items }) => items.some(({ id }) => id === levelId));

/*
 * Parses the `details` of a loyalty answer into the player's points, the levels and the bonuses
 * for reaching them. The field schemas also yield the exported types, so a field added to a schema
 * appears in its type too.
 */
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { lenientList } from "@/core/parsing/readLenient";
import { at, decimal, type Infer, integer, list, object, text } from "@/core/parsing/schemas";

const backendLevel = {
  id: at("Id", integer()),
  name: at("Name", text()),
  minPoint: at("MinPoint", integer()),
};

/**
 * Refers to its level by id only, and names its own currency.
 */
const levelUpBonus = {
  levelId: at("LoyaltyLevelId", integer()),
  amount: at("Amount", decimal()),
  currency: at("CurrencyId", text()),
};

/**
 * Levels and bonuses arrive as separate lists, which readers must join by level id.
 */
const fields = {
  lastEarnedPoints: at("LoyaltyLastEarnedPoints", decimal()), // in the current month
  levels: at("LoyaltyLevels", lenientList(list(backendLevel))),
  levelUpBonuses: at("LevelUpBonuses", lenientList(list(levelUpBonus))),
};

export type BackendLoyaltyLevel = Infer<typeof backendLevel>;

/** The backend's levels, and the player's progress. */
export type ExtendedLoyaltyInfo = Infer<typeof fields>;

const readInfo = object(fields);

export const parseExtendedLoyaltyInfo = ({
  data,
}: Pick<CustomCorvexAnswer, "data">): ExtendedLoyaltyInfo =>
  readInfo(data.details, "extended loyalty info");

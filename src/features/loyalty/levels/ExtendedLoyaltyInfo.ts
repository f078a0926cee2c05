import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { at, decimal, group, integer, list, text, type ValueOf } from "@/core/parsing/kinds";
import { listOfReadable } from "@/core/parsing/readEach";

const backendLevel = {
  id: at("Id", integer()),
  name: at("Name", text()),
  minPoint: at("MinPoint", integer()),
};

const levelUpBonus = {
  levelId: at("LoyaltyLevelId", integer()),
  amount: at("Amount", decimal()),
  currency: at("CurrencyId", text()),
};

const fields = {
  lastEarnedPoints: at("LoyaltyLastEarnedPoints", decimal()), // in this month
  levels: at("LoyaltyLevels", listOfReadable(list(backendLevel))),
  levelUpBonuses: at("LevelUpBonuses", listOfReadable(list(levelUpBonus))),
};

export type BackendLoyaltyLevel = ValueOf<typeof backendLevel>;

/** What the backend knows of the levels, and how far the player has come. */
export type ExtendedLoyaltyInfo = ValueOf<typeof fields>;

const readInfo = group(fields);

export const parseExtendedLoyaltyInfo = ({
  data,
}: Pick<CustomCorvexAnswer, "data">): ExtendedLoyaltyInfo =>
  readInfo(data.details, "extended loyalty info");

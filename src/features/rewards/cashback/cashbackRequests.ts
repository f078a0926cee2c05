import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import { objectsOf } from "@/core/parsing/listOf";
import { at, decimal, integer, object, required } from "@/core/parsing/schemas";

export const availableRequest: Command = {
  command: "get_casino_cash_out_available_bonuses",
  params: {},
  rid: "GET_CASHOUT_BONUS",
};

export const buildCalculateRequest = (bonusDefinitionId: number): Command => ({
  command: "calculate_cash_back_cash_out",
  params: { bonus_definition_id: bonusDefinitionId },
  rid: "CALCULATE_CASHOUT_BONUS",
});

export const buildPayOutRequest = (bonusDefinitionId: number): Command => ({
  command: "process_cash_back_cash_out",
  params: { bonus_definition_id: bonusDefinitionId },
  rid: "PROCESS_CASHOUT_BONUS",
});

const readBonus = object({ id: at("BonusDefinitionId", integer()) });

/** The number of the bonus from which the player has cashback; 0 for none. */
export function readBonusDefinitionId({ data }: CustomCorvexAnswer): number {
  const [first = {}] = objectsOf(data.details);
  return readBonus(first, "cashback bonus").id;
}

const readCalculation = object({ amount: at("details.Amount", required(decimal())) });

/** Throws if the amount is missing: the player must not read that they get nothing. */
export const readCashback = ({ data }: CustomCorvexAnswer) =>
  readCalculation(data, "cashback").amount;

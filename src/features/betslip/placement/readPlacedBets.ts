import type { Decimal } from "decimal.js";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { JsonObject } from "@/core/backend/protocol";
import { readAmount } from "@/core/formats/readAmount";
import { objectsOf } from "@/core/parsing/listOf";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { asBoolean, asInteger, asText, toNumber } from "@/core/parsing/singleValues";

/** A bet that the backend has accepted. */
export interface Dud {
  readonly dudId: number;
  /** The backend's code of the kind of bet. */
  readonly type: number;
  readonly amount: number;
  /** The total price, if the bet has one: prices may have moved since the tap. */
  readonly odds?: Decimal;
  /** The bookmaker has yet to look at it. */
  readonly isSuperDud: boolean;
  readonly eventIds: readonly number[];
}

/** The bets in the answer to an accepted "create_bets". */
export const readPlacedBets = (answer: CustomCorvexAnswer): readonly Dud[] =>
  objectsOf(readJsonPath(answer, ["Data"], "list")).map(readDud);

const readDud = ({ dud_id, type, amount, k, is_superbet, events }: JsonObject): Dud => {
  const odds = readAmount(asText(k));
  return {
    dudId: asInteger(dud_id) ?? 0,
    type: asInteger(type) ?? 0,
    amount: toNumber(amount),
    odds: odds?.gt(0) ? odds : undefined,
    isSuperDud: asBoolean(is_superbet) ?? false,
    eventIds: objectsOf(events).flatMap(({ selection_id }) => asInteger(selection_id) ?? []),
  };
};

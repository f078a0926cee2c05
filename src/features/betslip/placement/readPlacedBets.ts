import type { Decimal } from "decimal.js";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { JsonMap } from "@/core/backend/protocol";
import { readAmount } from "@/core/formats/readAmount";
import { mapsOf } from "@/core/parsing/listOf";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { asFlag, asText, asWhole, toNumber } from "@/core/parsing/singleValues";

/** A bet that the backend has accepted. */
export interface Dud {
  readonly dudId: number;
  /** The backend's code of the kind of bet. */
  readonly type: number;
  readonly amount: number;
  /** What all outcomes pay together, where they do: prices may have moved since the tap. */
  readonly odds?: Decimal;
  /** The bookmaker has yet to look at it. */
  readonly isSuperDud: boolean;
  readonly eventIds: readonly number[];
}

/** What an accepted "create_bets" has placed. */
export const readPlacedBets = (answer: CustomCorvexAnswer): readonly Dud[] =>
  mapsOf(readJsonPath(answer, ["Data"], "list")).map(readDud);

const readDud = ({ dud_id, type, amount, k, is_superbet, events }: JsonMap): Dud => {
  const odds = readAmount(asText(k));
  return {
    dudId: asWhole(dud_id) ?? 0,
    type: asWhole(type) ?? 0,
    amount: toNumber(amount),
    odds: odds?.gt(0) ? odds : undefined,
    isSuperDud: asFlag(is_superbet) ?? false,
    eventIds: mapsOf(events).flatMap(({ selection_id }) => asWhole(selection_id) ?? []),
  };
};

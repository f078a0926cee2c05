import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { isMap } from "@/core/backend/isMap";
import type { Json, JsonMap } from "@/core/backend/protocol";
import { readJsonPath } from "@/core/backend/readJsonPath";

/** A bet that the backend has accepted. */
export interface Dud {
  readonly dudId: number;
  readonly isSuperDud: boolean;
  readonly eventIds: readonly number[];
}

/** What an accepted "create_bets" has placed. */
export const readPlacedBets = (answer: CustomCorvexAnswer): readonly Dud[] =>
  (readJsonPath(answer, ["Data"], "list") ?? []).filter(isMap).map(readDud);

const readDud = ({ dud_id, is_superbet, events }: JsonMap): Dud => ({
  dudId: Number(dud_id),
  isSuperDud: is_superbet === true,
  eventIds: listOf(events).flatMap((event) => {
    const id = isMap(event) ? event.selection_id : undefined;
    return typeof id === "number" ? [id] : [];
  }),
});

const listOf = (found: Json | undefined): readonly Json[] => (Array.isArray(found) ? found : []);

/*
 * Turns one bonus request into a status row with its product and its two times. The numeric state
 * picks the colour kind and the text key together from `looks`, so the two can't disagree.
 */
import { memo } from "react";
import { translate } from "@/core/localization/translate";
import type { StatusKind } from "@/ui_kit/messages/StatusLabel";
import { StatusEntry } from "@/ui_kit/rows/StatusEntry";
import { TimeRow } from "@/ui_kit/rows/TimeRow";
import type { ClientBonusRequest } from "../ClientBonusRequest";

interface Look {
  readonly kind: StatusKind;
  /** The last part of a text key. */
  readonly label: string;
}

/**
 * Holds only the states that differ from the default: a state of 1 or 3, for example, isn't found
 * and falls back to `done`.
 */
const looks: ReadonlyMap<number, Look> = new Map([
  [0, { kind: "running", label: "IN_PROC" }],
  [2, { kind: "refused", label: "CANCEL" }],
]);

const done: Look = { kind: "done", label: "DEFAULT" };

/**
 * Has to equal the code of "Sport" in `bonusRequestSources`. Any other code, even an unknown one,
 * gets the casino title.
 */
const sport = 1;

const textOf = (name: string) => translate(`BONUS_REQUEST_CARD.${name}`);

/** The player's request for a bonus, and its state. */
export const BonusRequestCard = memo(function BonusRequestCard({
  request: { state, bonusSource, created, modified },
}: {
  readonly request: ClientBonusRequest;
}) {
  const { kind, label } = looks.get(state) ?? done;
  return (
    <StatusEntry
      status={{ kind, text: textOf(`STATE.${label}`) }}
      title={textOf(`BONUS_SOURCE.${bonusSource === sport ? "SPORT" : "CASINO"}`)}
    >
      <TimeRow label={textOf("BONUS_SOURCE.CREATE_DATE")} seconds={created} />
      <TimeRow label={textOf("BONUS_SOURCE.DELIVERED_DATE")} seconds={modified} />
    </StatusEntry>
  );
});

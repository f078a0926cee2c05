/*
 * Turns the acceptance of a bonus into a colored label. The acceptance picks a look from a table,
 * and the kind picks one of that look's two texts.
 */
import { translate } from "@/core/localization/translate";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";
import type { BonusAcceptanceType } from "../Bonus";

/** "Accepted" is worded differently for bonuses and free spins. */
type BonusStatusKind = "casino" | "freeSpin";

interface Props {
  readonly acceptance: BonusAcceptanceType;
  readonly kind: BonusStatusKind;
}

/**
 * Two acceptance states share this look, so they can't be told apart on screen.
 */
const offered = { kind: "offered", texts: { casino: "AVAILABLE", freeSpin: "NEW" } } as const;

const looks = {
  notClaimed: offered,
  undefine: offered,
  claimedButHaveNotMadeDeposit: {
    kind: "missing",
    texts: { casino: "WAITS_FOR_DEPOSIT", freeSpin: "ACCEPTED" },
  },
  active: { kind: "running", texts: { casino: "ACTIVATED", freeSpin: "ACCEPTED" } },
} as const;

/** Whether the player has claimed it yet. */
export function BonusStatusChip({ acceptance, kind }: Props) {
  // For example, `claimedButHaveNotMadeDeposit` reads `WAITS_FOR_DEPOSIT` for "casino", but
  // `ACCEPTED` for "freeSpin".
  const look = looks[acceptance];
  return (
    <StatusLabel kind={look.kind} text={translate(`BONUSES.BONUS_PAGE.${look.texts[kind]}`)} />
  );
}

import type { StatusKind } from "@/ui_kit/messages/StatusLabel";
import type { Bonus } from "../Bonus";
import type { CasinoBonusDetails } from "../CasinoBonusDetails";

interface BonusStatus {
  readonly kind: StatusKind;
  /** The last part of its text's key. */
  readonly text: string;
}

const isPlayedOut = ({ wageredAmount, amountToWager }: CasinoBonusDetails) =>
  amountToWager.gt(0) && wageredAmount.gte(amountToWager);

/**
 * The label for a bonus that has expired, is closed, is ready for the betslip or has been played out.
 * `undefined` in any other state, such as waiting for a deposit.
 */
export function findBonusStatus(bonus: Bonus, details?: CasinoBonusDetails) {
  const { acceptance, type, canAccept, isOver } = bonus;
  if (isOver) return expired;
  if (acceptance === "active") {
    if (details && isPlayedOut(details)) return playedOut;
    return type === "wagering" ? undefined : ready;
  }
  return acceptance === "claimedButHaveNotMadeDeposit" || canAccept ? undefined : closed;
}

const expired: BonusStatus = { kind: "expired", text: "EXPIRED" };
const playedOut: BonusStatus = { kind: "done", text: "PLAYED_OUT" };
/** The bonus can be selected in the betslip. */
const ready: BonusStatus = { kind: "running", text: "READY" };
const closed: BonusStatus = { kind: "locked", text: "CLOSED" };

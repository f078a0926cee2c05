import { translate } from "../localization/translate";

interface StatusRules {
  /** The backend's code. */
  readonly code: number;
  /** A text key. */
  readonly label: string;
}

const status = (code: number, name: string): StatusRules => ({
  code,
  label: `COUPON.DUD_CARD.ODD_STATUS_${name}`,
});

/** The states of a bet. */
export const dudStatuses = {
  /** The bookmaker still has to accept or refuse the bet. */
  onHold: status(-5, "ON_HOLD"),
  notResulted: status(0, "UNSETTLED"),
  lost: status(1, "LOSE"),
  returned: status(2, "RETURNED"),
  won: status(3, "WON"),
  cashedOut: status(5, "WON_RETURN"),
  /** Half of the stake is lost, half is returned. */
  lostReturn: status(6, "LOSE_RETURN"),
} as const;

export type DudRecordStatus = keyof typeof dudStatuses;

/**
 * Statuses of single selections. The codes are those of a bet, except 5: for a selection, it means that
 * half of the stake has won.
 */
export type DudSelectionStatus = Exclude<DudRecordStatus, "onHold" | "cashedOut"> | "wonReturn";

const byCode = new Map(
  (Object.keys(dudStatuses) as DudRecordStatus[]).map((name) => [dudStatuses[name].code, name]),
);

/** `undefined` for an unknown code. */
export const findDudStatus = (code: number): DudRecordStatus | undefined => byCode.get(code);

export function findSelectionStatus(code: number): DudSelectionStatus | undefined {
  const name = findDudStatus(code);
  if (name === "cashedOut") return "wonReturn";
  return name === "onHold" ? undefined : name;
}

/** In the player's language; empty without a status. */
export const dudStatusLabel = (status: DudRecordStatus | undefined): string =>
  status ? translate(dudStatuses[status].label) : "";

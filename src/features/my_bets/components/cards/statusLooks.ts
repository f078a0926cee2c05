/*
 * Gives each status of a bet or selection its icon, colours and text key, in one table that the
 * views read through `statusLook`. Keeping them together means that a status icon and its word
 * can't drift apart.
 */
import {
  type DudRecordStatus,
  type DudSelectionStatus,
  dudStatuses,
} from "@/core/bets/dudStatuses";
import type { ColorRole } from "@/core/theme/colorRoles";
import type { IconName } from "@/ui_kit/pictures/AppIcon";

/** The status of a placed bet or one of its selections; `undefined` if unknown. */
export type BetStatus = DudRecordStatus | DudSelectionStatus | undefined;

interface StatusLook {
  readonly icon: IconName;
  readonly iconColor: ColorRole;
  readonly color: ColorRole;
  /** A text key. */
  readonly label: string;
}

/**
 * These three are bases to spread into entries. Fields written after the spread replace those of
 * the base: `cashedOut` keeps the colours of `won` but swaps its "check" for "refresh".
 */
const open = { icon: "clock", iconColor: "iconSecondary", color: "textPrimary" } as const;
const won = { icon: "check", iconColor: "positiveIcon", color: "successText" } as const;
const lost = { icon: "close", iconColor: "errorIcon", color: "errorText" } as const;

/**
 * The `Record` type covers every known status, so adding one to `BetStatus` fails to compile until
 * it has a look here.
 */
const looks: Readonly<Record<NonNullable<BetStatus>, StatusLook>> = {
  onHold: { ...open, label: dudStatuses.onHold.label },
  notResulted: { ...open, label: dudStatuses.notResulted.label },
  won: { ...won, label: dudStatuses.won.label },
  lost: { ...lost, label: dudStatuses.lost.label },
  returned: {
    icon: "refresh",
    iconColor: "iconSecondary",
    color: "textSecondary",
    label: dudStatuses.returned.label,
  },
  cashedOut: { ...won, icon: "refresh", label: "COUPON.DUD_CARD.ODD_STATUS_CASHED_OUT" },
  wonReturn: { ...won, icon: "refresh", label: dudStatuses.cashedOut.label },
  lostReturn: { ...lost, icon: "refresh", label: dudStatuses.lostReturn.label },
};

const unknown: StatusLook = {
  icon: "help",
  iconColor: "iconSecondary",
  color: "textSecondary",
  label: "COUPON.DUD_CARD.ODD_STATUS_UNKNOWN",
};

/**
 * An `undefined` status gets the `unknown` look, so callers needn't handle it.
 */
export const statusLook = (status: BetStatus): StatusLook => (status ? looks[status] : unknown);

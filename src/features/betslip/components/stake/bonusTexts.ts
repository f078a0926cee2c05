/*
 * Turns a bonus into text: its size, its end, or both. Free bets show an amount of money, other
 * bonuses a percentage, whose no-break space keeps number and sign on one line.
 */
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { formatExactly } from "@/core/formats/formatExactly";
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import type { BonusItem } from "../../cards/bonusItems";

/** "10.00 €", "25 %". */
export const bonusSize = (item: BonusItem): string =>
  item.switcher === "freeDudSwitcher"
    ? formatMoney(item.amount)
    : `${formatExactly(item.amountPercent, 0)}\u00a0%`;

/** "until 15.03.2026, 00:00": with the time, since most end as their last date begins. */
export const bonusEnd = ({ expirationDate }: BonusItem): string =>
  translate("COUPON.COUPON_INFO.EXPIRATION_DATE", { date: formatEpochSeconds(expirationDate) });

/**
 * For example "25 % (until 15.03.2026, 00:00)".
 */
export const describeBonus = (item: BonusItem): string => `${bonusSize(item)} (${bonusEnd(item)})`;

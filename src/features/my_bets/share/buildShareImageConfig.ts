/*
 * Builds the JSON from which the image service draws a bet: the keys at the top level, then the
 * site's look, the translated words, the link and the bet itself. What the arguments don't supply
 * is read from the site's config and the translations at the time of the call. Missing amounts and
 * unknown bet types become zeros and empty strings rather than being left out.
 */
import type { Decimal } from "decimal.js";
import type { JsonObject } from "@/core/backend/protocol";
import type { DudRecord } from "@/core/bets/DudRecord";
import { dudStatuses, dudStatusLabel } from "@/core/bets/dudStatuses";
import { dudTypeLabel } from "@/core/bets/dudTypeLabel";
import { findDudType } from "@/core/bets/dudTypes";
import { toSelectionMap } from "@/core/bets/toShareMap";
import { siteConfig } from "@/core/config/siteConfig";
import { currencySymbol } from "@/core/formats/currencySymbol";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { translate } from "@/core/localization/translate";
import type { AppColors } from "@/core/theme/computeColors";
import type { ShareImageKeys } from "./buildShareImageKeys";

/** The request for an image of a bet, in the site's colours and the player's language. */
export const buildShareImageConfig = (
  bet: DudRecord,
  keys: ShareImageKeys,
  /** A text key. */
  oddsFormatName: string,
  colors: AppColors,
): JsonObject => ({
  ...keys,
  configs: describeSite(bet, oddsFormatName, colors),
  translations: translateWords(),
  share: { link: findLink(bet) },
  ticket: describeBet(bet),
});

function describeSite(
  { currency }: DudRecord,
  oddsFormatName: string,
  colors: AppColors,
): JsonObject {
  const { id, minAgeUser, logo } = siteConfig().partner;
  // Used for both header and skin_color. formatColor reads two hex digits each at positions 1, 3
  // and 5, so colours must be written as # and six digits; #fff would give rgb(255, 15, NaN).
  const header = formatColor(colors.surface);
  return {
    colors: {
      brand_color_1: formatColor(colors.accent),
      header,
      hero_color: formatColor(colors.pageBackground),
      brand_color_2: formatColor(colors.positive),
      skin_color: header,
    },
    language: languageCodeFor("long"),
    siteName: siteName(),
    oddFormatName: translate(oddsFormatName),
    siteId: id,
    currencyName: currencySymbol(currency),
    rtl: false,
    ageRestriction: minAgeUser,
    logoUrl: logo,
  };
}

/** Keyed by the English texts that the service uses. */
const translateWords = (): JsonObject => ({
  "Possible win": translate("SHARE_DUD.POSSIBLE_WIN"),
  "Final payout": translate("SHARE_DUD.FINAL_PAYOUT"),
  Bonus: translate("SHARE_DUD.BONUS"),
  Outcome: translate("SHARE_DUD.OUTCOME"),
  Tax: translate("SHARE_DUD.TAX"),
  EW: translate("SHARE_DUD.E_W"),
  Id: translate("SHARE_DUD.ID"),
  "Total odds": translate("SHARE_DUD.TOTAL_ODDS"),
  "Dud amount": translate("SHARE_DUD.DUD_AMOUNT"),
  events: translate("SHARE_DUD.EVENTS"),
  "Enjoy the game": translate("SHARE_DUD.ENJOY_THE_GAME"),
  "Look at my bet at {1}!": `${translate("SHARE_DUD.LOOK_AT_MY_DUD_SHARE")} ${siteName().toUpperCase()}!`,
});

/** "rivolo" of "rivolo.com". */
function siteName(): string {
  // Takes the text before the first dot, so the base URL must be a bare host without scheme or
  // subdomain. localhost:4100 splits into one part, which leaves rest empty and gives no name.
  const [name = "", ...rest] = siteConfig().partner.baseUrl.split(".");
  return rest.length > 0 ? name : "";
}

/** The page on which others can place the same bet. */
const findLink = ({ id }: DudRecord): string =>
  partnerUrl(`/sports/pre-match/event-view/?sharedDudId=${id}`, "m")?.href ?? "";

/**
 * The tests' bet, a single of 10 at odds of 2 without a payout, gives type single, outcome 0,
 * amount 10, totalOdds 2 and payout 0.
 */
const describeBet = (bet: DudRecord): JsonObject => ({
  id: bet.id,
  type: findDudType(bet.type)?.toLowerCase() ?? "",
  dudTypeName: dudTypeLabel(bet),
  dateTimeStamp: bet.dateTime,
  dateTime: formatEpochSeconds(bet.dateTime),
  payout: toNumber(bet.payout),
  possibleWinDisplay: toNumber(bet.possibleWin),
  outcome: outcomeCodeOf(bet),
  outcomeName: dudStatusLabel(bet.status),
  totalOdds: toNumber(bet.odds),
  netWinDisplay: toNumber(bet.cashOut),
  taxAmountDisplay: toNumber(bet.taxAmount),
  amount: toNumber(bet.amount),
  events: bet.selections.map(toSelectionMap),
  isFreeDudMoney: bet.isFreeDudMoney,
  ew: bet.eachWay,
});

/**
 * The same code goes into the ticket and into key1, which buildShareImageKeys computes from it, so
 * both must use this function. A bet without a status counts as 0.
 */
export const outcomeCodeOf = ({ status }: DudRecord): number =>
  status ? dudStatuses[status].code : 0;

/**
 * A Decimal would turn into a string in JSON, so it is converted to a number first.
 */
const toNumber = (amount: Decimal | undefined) => amount?.toNumber() ?? 0;

/** "#0B0715" as "rgb(11, 7, 21)". */
const formatColor = (color: string) =>
  `rgb(${[1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16)).join(", ")})`;

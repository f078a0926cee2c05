import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { replaceTeamPlaceholders } from "@/features/sport/event/replaceTeamPlaceholders";
import type { BetslipSelection } from "../BetslipSelection";

const withTeams = (text: string, { team1Name, team2Name }: BetslipSelection) =>
  replaceTeamPlaceholders(text, team1Name, team2Name);

/** "Harbour City Kites", "Over(2.5)". */
export function selectionTitle(selection: BetslipSelection): string {
  const { name, base } = selection;
  if (!name) return translate("COUPON.UNKNOWN_PLACEHOLDER");
  return withTeams(name, selection) + (base === undefined ? "" : `(${base})`);
}

/** "Match result". */
export const selectionMarket = (selection: BetslipSelection): string =>
  withTeams(selection.marketName ?? "", selection);

/** "14.03 / 20:45 Reds - Blues"; nothing while the teams are unknown. */
export function selectionGame({ startTime, team1Name, team2Name }: BetslipSelection): string {
  if (!team1Name) return "";
  const time = startTime === undefined ? "" : formatEpochSeconds(startTime, "fullSlash");
  return `${time} ${team1Name} ${team2Name ? `- ${team2Name}` : ""}`.trim();
}

import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { replaceTeamPlaceholders } from "@/core/sport/replaceTeamPlaceholders";
import type { BetslipSelection } from "../BetslipSelection";

const withTeams = (text: string, { team1Name, team2Name }: BetslipSelection) =>
  replaceTeamPlaceholders(text, team1Name, team2Name);

/** "Harbour City Kites", "Over(2.5)". */
export function selectionTitle(selection: BetslipSelection): string {
  const { name, base } = selection;
  if (!name) return translate("COUPON.UNKNOWN_PLACEHOLDER");
  return withTeams(name, selection) + (base === undefined ? "" : `(${base})`);
}

/** The outcome for screen readers, with its teams: "Draw" may be picked in several games. */
export const spokenTitle = (selection: BetslipSelection): string =>
  [selectionTitle(selection), selection.team1Name, selection.team2Name].filter(Boolean).join(", ");

/** "Match result". */
export const selectionMarket = (selection: BetslipSelection): string =>
  withTeams(selection.marketName ?? "", selection);

/** "14.03 / 20:45". */
export const selectionTime = ({ startTime }: BetslipSelection): string =>
  startTime === undefined ? "" : formatEpochSeconds(startTime, "fullSlash");

/** "Reds - Blues"; empty while unknown. */
export const selectionTeams = ({ team1Name, team2Name }: BetslipSelection): string =>
  [team1Name, team2Name].filter(Boolean).join(" - ");

/** "14.03 / 20:45 Reds - Blues"; empty while the teams are unknown. */
export function selectionGame(selection: BetslipSelection): string {
  const teams = selectionTeams(selection);
  return teams && `${selectionTime(selection)} ${teams}`.trim();
}

import { translate } from "@/core/localization/translate";

/** The empty state for players who follow no team. */
export const noTeams = () => ({
  drawing: "star" as const,
  title: translate("MY_TEAMS.EMPTY.TITLE"),
  text: translate("MY_TEAMS.EMPTY.TEXT"),
});

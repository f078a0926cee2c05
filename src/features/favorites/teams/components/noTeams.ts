import { translate } from "@/core/localization/translate";

/** What a page says to a player who follows no team. */
export const noTeams = () => ({
  drawing: "star" as const,
  title: translate("MY_TEAMS.EMPTY.TITLE"),
  text: translate("MY_TEAMS.EMPTY.TEXT"),
});

import { translate } from "@/core/localization/translate";

/** What a list says without games; `text` where it isn't best to look among the upcoming ones. */
export const noGames = (text = translate("SPORT.EMPTY_LIST_GAME.SUBTITLE")) =>
  ({ drawing: "pitch", title: translate("SPORT.EMPTY_LIST_GAME.TITLE"), text }) as const;

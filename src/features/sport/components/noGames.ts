import { translate } from "@/core/localization/translate";

/** The empty state of a list. Set `text` if the default, a hint to upcoming games, doesn't fit. */
export const noGames = (text = translate("SPORT.EMPTY_LIST_GAME.SUBTITLE")) =>
  ({ drawing: "pitch", title: translate("SPORT.EMPTY_LIST_GAME.TITLE"), text }) as const;

/*
 * Opens game "10" with a title translated anew at each call.
 */
import { translate } from "@/core/localization/translate";
import { openGameForMoney } from "./openGameForMoney";

export const openBeloteLink = () =>
  openGameForMoney("10", "belote_btn_games", translate("GAMES.GAMES_CHAPTERS.BELOTE"));

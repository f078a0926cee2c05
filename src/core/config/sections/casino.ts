import { list } from "../../parsing/schemas";
import { featureSwitch, switchWith } from "../featureSwitch";
import { text } from "../settingSchemas";

export const casino = switchWith({
  demo: featureSwitch(),
  netWin: featureSwitch(), // shows during a game how much the player has won or lost
  modernImage: featureSwitch(),
  tabs: { all: featureSwitch(), lobby: featureSwitch() },
  lastBigWin: featureSwitch(),
  pages: { slots: featureSwitch(), liveCasino: featureSwitch() },
  hiddenCasinoCategories: list(text()),
  hiddenCasinoLiveCategories: list(text()),
  recommendedSlots: { top: featureSwitch(), casino: featureSwitch() }, // home page and slots lobby
});

import { betslipScenes } from "./scenes/betslipScenes";
import { browseScenes } from "./scenes/browseScenes";
import { buttonScenes } from "./scenes/buttonScenes";
import { calendarScenes } from "./scenes/calendarScenes";
import { casinoScenes } from "./scenes/casinoScenes";
import { componentScenes } from "./scenes/componentScenes";
import { contentScenes } from "./scenes/contentScenes";
import { favoritesScenes } from "./scenes/favoritesScenes";
import { featuredScenes } from "./scenes/featuredScenes";
import { filterScenes } from "./scenes/filterScenes";
import { frameScenes } from "./scenes/frameScenes";
import { gameScenes } from "./scenes/gameScenes";
import { homeScenes } from "./scenes/homeScenes";
import { loginScenes } from "./scenes/loginScenes";
import { myBetsScenes } from "./scenes/myBetsScenes";
import { noticesScenes } from "./scenes/noticesScenes";
import { racingScenes } from "./scenes/racingScenes";
import { registrationScenes } from "./scenes/registrationScenes";
import { resultsScenes } from "./scenes/resultsScenes";
import { rewardsScenes } from "./scenes/rewardsScenes";
import type { Scene } from "./scenes/Scene";
import { searchScenes } from "./scenes/searchScenes";
import { settingsScenes } from "./scenes/settingsScenes";
import { walletScenes } from "./scenes/walletScenes";
import { watchScenes } from "./scenes/watchScenes";
import { webScenes } from "./scenes/webScenes";

/** What `npm run shots` takes pictures of, by name. Each scene opens the app once. */
export const scenes: Readonly<Record<string, Scene>> = {
  // The longest one first.
  ...componentScenes,
  ...browseScenes,
  ...gameScenes,
  ...loginScenes,
  ...frameScenes,
  ...betslipScenes,
  ...myBetsScenes,
  ...homeScenes,
  ...featuredScenes,
  ...buttonScenes,
  ...contentScenes,
  ...noticesScenes,
  ...webScenes,
  ...casinoScenes,
  ...walletScenes,
  ...registrationScenes,
  ...settingsScenes,
  ...racingScenes,
  ...searchScenes,
  ...resultsScenes,
  ...calendarScenes,
  ...filterScenes,
  ...favoritesScenes,
  ...rewardsScenes,
  ...watchScenes,
};

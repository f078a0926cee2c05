import { at, list, object } from "../../parsing/schemas";
import { featureSwitch } from "../featureSwitch";
import { defaultLanguage, languageList } from "../languages";
import { mainTabList } from "../mainTabs";
import { integer } from "../settingSchemas";
import { userProfileSettings } from "./userProfileSettings";

export const options = object({
  languages: languageList,
  defaultLanguage,
  mainTabs: mainTabList,
  defaultTabIndex: integer(), // may lie beyond the last tab
  userProfileSettings,
  betslipTabs: {
    myBets: featureSwitch(),
    bookingId: featureSwitch(),
  },
  showCompetitionLogo: featureSwitch(),
  showTeamLogo: featureSwitch(),
  showTeamTShort: featureSwitch(), // team shirts
  hideBannerIds: list(), // ids as texts: a number hides nothing
  hidePromotionIds: list(), // ids as texts: a number hides nothing
  appBarTime: featureSwitch(),
  appBarVerificationEnabled: at("app_bar_verefication_enabled", featureSwitch()),
});

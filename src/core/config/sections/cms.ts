import { each, object, perPlatform } from "../../parsing/schemas";
import { featureSwitch, switchWith } from "../featureSwitch";
import { integer, text } from "../settingSchemas";

const menuPlaces = each(text(), "top", "leftDrawer", "games", "information", "sport");

export const cms = object({
  url: perPlatform(text()),
  mediaUrl: perPlatform(text()), // relative image paths are joined to it
  platform: integer(1),
  popups: switchWith({
    options: { cms: featureSwitch(), crm: featureSwitch(), registration: featureSwitch() },
    notifications: { id: integer() }, // the popup that asks for notification preferences
  }),
  stories: featureSwitch(),
  notifications: featureSwitch(),
  logo: featureSwitch(),
  whatsNewNotifications: featureSwitch(),
  menu: menuPlaces, // the id of each place's menu
  menuBanners: menuPlaces, // component keys of banners, as the next two
  banners: { topBanners: text(), selectedSportbook: text() },
  pages: {
    support: text(),
    consentReceiveMarketingOffers: text(),
    saferGambling: text(), // empty: the partner's default page, or the app's own
  },
});

import { readShareAppSettings, type ShareAppSettings } from "@/core/config/readShareAppSettings";
import { text } from "@/core/config/settingKinds";
import { siteConfig } from "@/core/config/siteConfig";
import { list, type ValueOf } from "@/core/parsing/kinds";
import { listOfReadable, tryToRead } from "@/core/parsing/readEach";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

const socialLink = { image: text(), url: text() };
const readSocialLinks = listOfReadable(list(socialLink));

export type SocialLink = ValueOf<typeof socialLink>;

/** Where the partner can be found elsewhere, and the link that players may pass on. */
export class SocialLinksController extends ChangeNotifier {
  socialLinks: readonly SocialLink[] = [];
  shareApp?: ShareAppSettings;

  start() {
    const { socialIcons } = siteConfig().partner;
    this.socialLinks =
      tryToRead(() => readSocialLinks(socialIcons, "social_icons"), "partner.social_icons") ?? [];
    this.shareApp = tryToRead(readShareAppSettings, "features.share_app");
    this.notify();
  }
}

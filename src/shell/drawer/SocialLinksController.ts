/*
 * Takes the social links and the share settings from the site's configuration on `start`, then
 * tells its listeners once. The two are read separately, so a failure in one leaves the other
 * usable.
 */
import { readShareAppSettings, type ShareAppSettings } from "@/core/config/readShareAppSettings";
import { text } from "@/core/config/settingSchemas";
import { siteConfig } from "@/core/config/siteConfig";
import { lenientList, tryToRead } from "@/core/parsing/readLenient";
import { type Infer, list } from "@/core/parsing/schemas";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

const socialLink = { image: text(), url: text() };
const readSocialLinks = lenientList(list(socialLink));

export type SocialLink = Infer<typeof socialLink>;

/** The partner's social media, and the link with which players share the app. */
export class SocialLinksController extends ChangeNotifier {
  socialLinks: readonly SocialLink[] = [];
  shareApp?: ShareAppSettings;

  start() {
    const { socialIcons } = siteConfig().partner;
    // Without a readable list this falls back to an empty one, so views can index and filter it
    // unchecked.
    this.socialLinks =
      tryToRead(() => readSocialLinks(socialIcons, "social_icons"), "partner.social_icons") ?? [];
    this.shareApp = tryToRead(readShareAppSettings, "features.share_app");
    // Comes last, so listeners find both fields already set.
    this.notify();
  }
}

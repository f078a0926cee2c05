/*
 * Picks the one notice to show above the pages from a list that a CMS feed loads. The choice isn't
 * stored: listeners read the getter anew, which checks the feed's list against the login state and
 * the dismissed ids in the preferences. A change of the session or a dismissal therefore only has
 * to notify.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { isVisibleForLoginState } from "@/core/content/CmsVisibility";
import { cmsPartnerApiBase } from "@/core/content/cmsUrls";
import type { HttpResource } from "@/core/http/HttpResource";
import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { type CmsNotificationItem, readCmsNotification } from "./CmsNotificationItem";
import { createCmsFeed } from "./createCmsFeed";

/**
 * The dismissed ids are found by this exact text: with another spelling, notices that were
 * dismissed before would show again.
 */
const dismissedKey = "DISSMISSED_NOTIFICATIONS";

const headerNotificationsUrl = () => `${cmsPartnerApiBase()}/notifications/header_info`;

/** The site's notice above all pages, until the player has read it. */
export class CmsNotificationsController extends ChangeNotifier {
  private readonly notices: HttpResource<readonly CmsNotificationItem[]>;

  constructor(
    private readonly session: Pick<UserSessionController, "playerId" | "follow" | "addListener">,
    private readonly preferences: Preferences,
  ) {
    super();
    const store = { preferences, key: "CMS_HEADER_NOTIFICATIONS" };
    this.notices = createCmsFeed(headerNotificationsUrl, readCmsNotification, store);
    this.include(this.notices);
  }

  start() {
    // A profile loads the list anew; the call below doesn't wait for one, so guests get notices
    // too.
    this.own(this.session.follow({ onProfile: () => this.load() }));
    // `playerId` decides which notice is visible, so the choice can change while the list stays
    // the same.
    this.own(this.session.addListener(() => this.notify()));
    this.load();
  }

  /** The first notice that is for the current player or guest. */
  get headerNotification(): CmsNotificationItem | undefined {
    const { dismissed } = this;
    // The order of the list decides between several candidates. Ids are stored as text, so 12 is
    // looked up as "12".
    return this.notices.value.find(
      ({ id, showTo }) =>
        isVisibleForLoginState(showTo, this.session.playerId) && !dismissed.includes(`${id}`),
    );
  }

  dismiss(id: number) {
    // Saved before notifying, because listeners read the stored ids again through the getter.
    this.preferences.save(dismissedKey, [...this.dismissed, `${id}`]);
    this.notify();
  }

  private get dismissed() {
    return this.preferences.read(dismissedKey, []);
  }

  private load() {
    if (siteConfig().cms.notifications) this.notices.load();
  }
}

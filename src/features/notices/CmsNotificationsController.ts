import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { siteConfig } from "@/core/config/siteConfig";
import { isVisibleForLoginState } from "@/core/content/CmsVisibility";
import { cmsPartnerApiBase } from "@/core/content/cmsUrls";
import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { CmsFeed } from "./CmsFeed";
import { type CmsNotificationItem, readCmsNotification } from "./CmsNotificationItem";

const dismissedKey = "DISSMISSED_NOTIFICATIONS";

const headerNotificationsUrl = () => `${cmsPartnerApiBase()}/notifications/header_info`;

/** What the site has to say above all pages, until the player has read it. */
export class CmsNotificationsController extends ChangeNotifier {
  private readonly notices: CmsFeed<CmsNotificationItem>;

  constructor(
    private readonly backend: Backend,
    private readonly preferences: Preferences,
  ) {
    super();
    this.notices = new CmsFeed(headerNotificationsUrl, readCmsNotification);
    this.notices.keepIn(preferences, "CMS_HEADER_NOTIFICATIONS");
    this.own(() => this.notices.dispose());
  }

  start() {
    this.own(this.notices.addListener(() => this.notify()));
    this.own(this.backend.answers.listen((answer) => this.onAnswer(answer)));
    this.load();
  }

  /** The first that is for whoever uses the app at this moment. */
  get headerNotification(): CmsNotificationItem | undefined {
    const { dismissed } = this;
    return this.notices.items.find(
      ({ id, showTo }) => isVisibleForLoginState(showTo) && !dismissed.includes(`${id}`),
    );
  }

  dismiss(id: number) {
    this.preferences.save(dismissedKey, [...this.dismissed, `${id}`]);
    this.notify();
  }

  private get dismissed() {
    return this.preferences.read(dismissedKey, []);
  }

  private onAnswer({ rid, error }: CustomCorvexAnswer) {
    if (rid === "GETUSERINFO" && !error) this.load();
    else if (rid === "LOGIN" || rid === "RESTORE_LOGIN" || rid === "LOGOUT") this.notify();
  }

  private load() {
    if (siteConfig().cms.notifications) this.notices.load();
  }
}

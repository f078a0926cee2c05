/*
 * Loads the notes on what is new and keeps those that the player hasn't hidden. The feed holds the
 * full list and the preferences hold the hidden ids; `items` is worked out from both whenever
 * either changes. Call `start` first: without its listener, a load would never reach `items`.
 */
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { siteConfig } from "@/core/config/siteConfig";
import { cmsPartnerApiBase } from "@/core/content/cmsUrls";
import type { HttpResource } from "@/core/http/HttpResource";
import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { type CmsNotificationItem, readCmsNotification } from "./CmsNotificationItem";
import { createCmsFeed } from "./createCmsFeed";

const hiddenKey = "NOTIFICATIONS_SHOW";

const whatsNewUrl = () => `${cmsPartnerApiBase()}/notifications/whats_new`;

/** The notes on what is new on the site. Players dismiss what they have read. */
export class WhatsNewController extends ChangeNotifier {
  /** The notes that the player hasn't dismissed. */
  items: readonly CmsNotificationItem[] = [];

  private readonly notes: HttpResource<readonly CmsNotificationItem[]>;

  constructor(private readonly preferences: Preferences) {
    super();
    this.notes = createCmsFeed(whatsNewUrl, readCmsNotification);
    this.own(() => this.notes.dispose());
  }

  get status(): LoadStatus {
    return this.notes.status;
  }

  start() {
    // Listens before loading, so that the change to "loading" is passed on as well.
    this.own(this.notes.addListener(() => this.sortOut()));
    if (siteConfig().cms.whatsNewNotifications) this.load();
  }

  load() {
    this.notes.load();
  }

  hideWhatsNewItem(id: number) {
    // The set keeps an id once, even if the same note is hidden twice.
    const hidden = new Set([...this.hiddenIds, `${id}`]);
    this.preferences.save(hiddenKey, [...hidden]);
    this.sortOut();
  }

  private get hiddenIds() {
    return this.preferences.read(hiddenKey, []);
  }

  private sortOut() {
    // Filters the feed's full list, not the former `items`, so a fresh load and a newly hidden id
    // take the same path. It notifies even if `items` comes out the same, since `status` may have
    // changed.
    const hidden = new Set(this.hiddenIds);
    this.items = this.notes.value.filter(({ id }) => !hidden.has(`${id}`));
    this.notify();
  }
}

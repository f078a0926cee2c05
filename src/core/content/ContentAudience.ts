import type { Backend } from "@/core/backend/Backend";
import { onNewSession } from "@/core/backend/sessionEvents";
import { currentLanguageKey } from "@/core/localization/currentLanguageKey";
import type { LanguageSystem } from "@/core/localization/LanguageSystem";
import type { Preferences } from "@/core/platform/Preferences";
import { likelyCountry, onNewCountry } from "@/core/session/geo";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { type CmsVisibility, isVisibleForLoginState } from "./CmsVisibility";

/** Data about the player that decide which content they see. */
export interface ContentPlayer {
  /** Empty for a guest. */
  readonly id: string;
  readonly categoryId?: number;
  readonly sportsbookProfileId?: number;
  readonly isVerified?: boolean;
  readonly depositCount?: number;
}

/** What `ContentAudience` needs to know of the session. */
interface PlayerSource extends ChangeNotifier {
  /** Already set while a stored login is being restored. */
  readonly playerId: string;
  readonly isProfileLoaded: boolean;
  readonly profile: {
    readonly personal: {
      readonly partnerClientCategoryId?: number;
      readonly sportsbookProfileId?: number;
      readonly depositCount?: number;
    };
    readonly verification: { readonly isVerified: boolean };
  };
}

/**
 * The player for whom content was last selected. After a restart, the first screen needn't wait for the
 * profile.
 */
const lastPlayerKey = "CONTENT_PLAYER";

/** Knows for which player content from the CMS is selected, and when it must reload. */
export class ContentAudience extends ChangeNotifier {
  /** Replaced when something changes that decides on content. */
  player: ContentPlayer = { id: "" };
  /** Changes when content must reload: after a reconnect, for another player, language or country. */
  revision = 0;
  private language = currentLanguageKey();
  private country = likelyCountry();

  constructor(
    private readonly backend: Pick<Backend, "answers">,
    private readonly session: PlayerSource,
    private readonly languages: Pick<LanguageSystem, "addListener">,
    private readonly preferences: Preferences,
  ) {
    super();
  }

  start() {
    this.player = { id: "", ...this.preferences.readObject(lastPlayerKey) };
    this.own(this.session.addListener(() => this.followPlayer()));
    this.own(this.languages.addListener(() => this.followLanguage()));
    this.own(onNewCountry(() => this.followCountry()));
    this.own(onNewSession(this.backend, () => this.renew()));
    this.followPlayer();
  }

  /** Whether the current player may see an item, judged by their login and category. */
  readonly includes = (item: {
    readonly showTo: CmsVisibility;
    readonly customProfileTypes: readonly number[];
  }): boolean =>
    isVisibleForLoginState(item.showTo, this.player.id) &&
    isAmong(this.player.categoryId, item.customProfileTypes);

  private followPlayer() {
    const last = this.player;
    const next = this.readPlayer();
    if (JSON.stringify(next) === JSON.stringify(last)) return;
    this.player = next;
    if (next.id === "") this.preferences.remove(lastPlayerKey);
    else this.preferences.saveObject(lastPlayerKey, { ...next });
    if (next.id === last.id) this.notify();
    else this.renew();
  }

  private readPlayer(): ContentPlayer {
    const { playerId: id, isProfileLoaded, profile } = this.session;
    if (id !== "" && isProfileLoaded) {
      const { partnerClientCategoryId: categoryId, sportsbookProfileId } = profile.personal;
      const { depositCount } = profile.personal;
      const { isVerified } = profile.verification;
      return { id, categoryId, sportsbookProfileId, isVerified, depositCount };
    }
    return this.player.id === id ? this.player : { id };
  }

  private followLanguage() {
    if (this.language === currentLanguageKey()) return;
    this.language = currentLanguageKey();
    this.renew();
  }

  private followCountry() {
    if (this.country === likelyCountry()) return;
    this.country = likelyCountry();
    this.renew();
  }

  private renew() {
    this.revision += 1;
    this.notify();
  }
}

/** An empty list includes everybody. */
export const isAmong = (id: number | undefined, ids: readonly number[]): boolean =>
  ids.length === 0 || (id !== undefined && ids.includes(id));

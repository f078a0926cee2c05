import { siteConfig } from "@/core/config/siteConfig";
import type { CmsClient } from "@/core/content/CmsClient";
import { cmsAnswerItems } from "@/core/content/cmsAnswerItems";
import { pickCmsImageSource } from "@/core/content/cmsImages";
import { cmsIconsUrl } from "@/core/content/cmsUrls";
import { log } from "@/core/diagnostics/log";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";

type Icons = ReadonlyMap<string, string>;

/** Lookups that share a request. */
interface Batch {
  readonly gameIds: string[];
  readonly icons: Promise<Icons>;
}

interface Lookup {
  readonly icon: Promise<string | undefined>;
  expiresAt: number;
}

/**
 * In ms, how long lookups are collected before they're sent as one batch: the tiles of one screen render
 * together.
 */
const gatheringTime = 20;
const maxBatch = 100;
const maxKept = 500;

/**
 * How long a result is cached, in ms. A game without an icon may get one soon, or the service may be
 * back.
 */
const lifetime = { found: 600_000, missing: 30_000 };

/** Looks up icons for games whose own pictures don't load. Batches and caches the lookups. */
export class CmsGameIconCache extends ChangeNotifier {
  /** Cached lookups by game, the oldest first. */
  private readonly lookups = new Map<string, Lookup>();
  /** Where the cached icons come from: see `currentPlace`. */
  private place = "";
  private gathering?: Batch;

  constructor(private readonly cms: Pick<CmsClient, "fetchCmsJson">) {
    super();
  }

  /** Returns the URL of a game's icon; `undefined` if it has none or the request fails. */
  async lookup(id: string): Promise<string | undefined> {
    const gameId = id.trim();
    if (!/^[1-9]\d*$/.test(gameId)) return undefined;
    if (this.place !== currentPlace()) {
      this.place = currentPlace();
      this.lookups.clear();
      this.gathering = undefined;
    }
    const known = this.lookups.get(gameId);
    if (known && known.expiresAt > Date.now()) return known.icon;
    return this.begin(gameId).icon;
  }

  private begin(gameId: string): Lookup {
    const batch = this.gathering ?? this.gather();
    const isFull = batch.gameIds.push(gameId) === maxBatch;
    this.gathering = isFull ? undefined : batch;
    const lookup: Lookup = {
      icon: batch.icons.then((icons) => {
        const icon = icons.get(gameId);
        lookup.expiresAt = Date.now() + (icon ? lifetime.found : lifetime.missing);
        return icon;
      }),
      expiresAt: Number.POSITIVE_INFINITY,
    };
    this.lookups.delete(gameId);
    const [oldest = ""] = this.lookups.keys();
    if (this.lookups.size >= maxKept) this.lookups.delete(oldest);
    this.lookups.set(gameId, lookup);
    return lookup;
  }

  private gather(): Batch {
    const { place } = this;
    const gameIds: string[] = [];
    const icons = new Promise<Icons>((resolve) => {
      const dispose = this.own(
        after(gatheringTime, () => {
          dispose();
          if (this.gathering === batch) this.gathering = undefined;
          resolve(this.fetchBatch(gameIds, place));
        }),
      );
    });
    const batch = { gameIds, icons };
    return batch;
  }

  private async fetchBatch(gameIds: readonly string[], place: string): Promise<Icons> {
    const icons = new Map<string, string>();
    if (place !== currentPlace()) return icons;
    try {
      const query = { use_modern_src: 0, ids: gameIds.join(",") };
      for (const item of cmsAnswerItems(await this.cms.fetchCmsJson(cmsIconsUrl(), query))) {
        const icon = pickCmsImageSource(item);
        if (icon) icons.set(String(item.id), icon);
      }
    } catch (error) {
      log("casino", `Icons of games didn't load: ${error}`);
    }
    return place === currentPlace() ? icons : new Map();
  }
}

/** When this changes, the cache is emptied: another language or media host has other icons. */
const currentPlace = () => `${cmsIconsUrl()} ${siteConfig().cms.mediaUrl}`;

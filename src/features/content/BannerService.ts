import { siteConfig } from "@/core/config/siteConfig";
import { type BannerPlacement, bannerComponentKey } from "@/core/content/BannerPlacement";
import { type CmsBanner, cmsBanner } from "@/core/content/CmsBanner";
import { type ContentAudience, type ContentPlayer, isAmong } from "@/core/content/ContentAudience";
import type { ContentCache } from "@/core/content/ContentCache";
import { ContentLists } from "@/core/content/ContentLists";
import { cmsList } from "@/core/content/cmsSchemas";
import { cmsContentsUrl } from "@/core/content/cmsUrls";

/** The banners of every placement. */
export class BannerService extends ContentLists<BannerPlacement, CmsBanner> {
  constructor(audience: ContentAudience, last: ContentCache) {
    super(audience, { addressOf, read: cmsList(cmsBanner), last });
  }

  /** The banners that the player may see. The same array until something changes. */
  bannersFor(placement: BannerPlacement): readonly CmsBanner[] {
    return this.read(placement);
  }

  /** Whether the banners of this placement haven't loaded yet, and none are cached. */
  isWaiting(placement: BannerPlacement): boolean {
    return this.isUnknown(placement);
  }

  protected override select(banners: readonly CmsBanner[]) {
    const { includes, player } = this.audience;
    const { hideBannerIds } = siteConfig().options;
    return banners.filter(
      (banner) =>
        !hideBannerIds.includes(String(banner.id)) &&
        includes(banner) &&
        isBannerForPlayer(banner, player),
    );
  }
}

function addressOf(placement: BannerPlacement): string | undefined {
  const key = bannerComponentKey(placement);
  return key === "" ? undefined : cmsContentsUrl(key);
}

function isBannerForPlayer(banner: CmsBanner, player: ContentPlayer): boolean {
  const { profileTypes, profileStatus = 0, depositType = 0 } = banner;
  // Right after a login, the profile hasn't loaded yet.
  const isUnknown = player.id !== "" && player.isVerified === undefined;
  // The codes of `profileStatus`. 1: verified players, 2: players who aren't verified.
  const status = isUnknown ? undefined : player.isVerified ? 1 : 2;
  return (
    isAmong(player.sportsbookProfileId, profileTypes) &&
    (profileStatus === 0 || profileStatus === status) &&
    (depositType === 0 || depositType === player.depositCount)
  );
}

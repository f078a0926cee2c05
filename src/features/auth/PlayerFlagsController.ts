import type { FeatureFlagService, FlagAttributes } from "@/core/config/FeatureFlagService";
import { siteConfig } from "@/core/config/siteConfig";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { nextBackoff } from "@/core/time/nextBackoff";
import { after } from "@/core/time/timers";
import type { UserProfile } from "./UserProfile";
import type { UserSessionController } from "./UserSessionController";

/**
 * Loads the player's feature flags, on sites that have any, and asks again until they come: they may
 * switch the casino off for this player.
 */
export class PlayerFlagsController extends ChangeNotifier {
  private attributes: FlagAttributes = {};
  /** In ms, before the next request. `undefined` until the first one of a login. */
  private pause?: number;

  constructor(
    private readonly session: Pick<UserSessionController, "follow">,
    private readonly flags: FeatureFlagService,
  ) {
    super();
  }

  start() {
    this.own(
      this.session.follow({
        onProfile: (profile) => this.load(profile),
        onLogout: () => this.forget(),
      }),
    );
  }

  private load({ personal }: UserProfile) {
    if (!siteConfig().analytics.growthbook.enabled) return;
    const { id, ownerId, countryCode, city, zipCode, partnerClientCategoryId } = personal;
    this.attributes = {
      partner_id: siteConfig().partner.id,
      id,
      ownerId,
      countryCode,
      city,
      zipCode,
      clientStatus: personal.clientPepStatus,
      partnerClientCategoryId,
    };
    this.ask(false);
    if (!this.pause) this.askLater();
  }

  private ask(isRepeated: boolean) {
    const { key, hostUrl } = siteConfig().analytics.growthbook;
    this.flags.start(key, hostUrl, this.attributes, isRepeated);
  }

  private askLater() {
    this.pause = nextBackoff(this.pause);
    const askAgain = () => {
      if (this.flags.isLoaded) return;
      this.ask(true);
      this.askLater();
    };
    this.own(after(this.pause, askAgain), "next");
  }

  private forget() {
    this.disposeOwned("next");
    this.pause = undefined;
    this.flags.forget();
  }
}

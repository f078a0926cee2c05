import type { FeatureFlagService } from "@/core/config/FeatureFlagService";
import { siteConfig } from "@/core/config/siteConfig";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserProfile } from "./UserProfile";
import type { UserSessionController } from "./UserSessionController";

/** Loads the player's feature flags, on sites that have any. */
export class PlayerFlagsController extends ChangeNotifier {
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
        onLogout: () => this.flags.forget(),
      }),
    );
  }

  private load({ personal }: UserProfile) {
    const { enabled, key, hostUrl } = siteConfig().analytics.growthbook;
    if (!enabled) return;
    const { id, ownerId, countryCode, city, zipCode, partnerClientCategoryId } = personal;
    this.flags.start(key, hostUrl, {
      partner_id: siteConfig().partner.id,
      id,
      ownerId,
      countryCode,
      city,
      zipCode,
      clientStatus: personal.clientPepStatus,
      partnerClientCategoryId,
    });
  }
}

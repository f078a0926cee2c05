/*
 * Shows the partner's own request site in a web frame, with an address built from the player's
 * profile. Brands without such a site get a message instead.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { SiteFrame } from "@/features/web/components/SiteFrame";
import { WebPageSkeleton } from "@/ui_kit/skeletons/accountSkeletons";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { buildBonusRequestUrl } from "../buildBonusRequestUrl";

/** The partner's site where players request a bonus. It gets the player's identity in the URL. */
export function BonusRequestSite({ close }: { readonly close: () => void }) {
  const isKnown = useController(UserSessionController, (session) => session.isProfileLoaded);
  const player = useController(UserSessionController, ({ profile }) => profile.personal);
  const url = buildBonusRequestUrl(player);
  // Checked before the profile's state, so that players of a brand without a site don't wait
  // behind a skeleton.
  if (!url) {
    return (
      <EmptyStateView
        drawing="gift"
        title={translate("BONUSES.REQUESTS.NOWHERE")}
        text={translate("BONUSES.REQUESTS.NOWHERE_TEXT")}
      />
    );
  }
  // The frame waits for the profile, because the address carries the player's identity. The key
  // replaces the whole frame when the address changes, for example for a player with another id.
  return isKnown ? <SiteFrame key={url} url={url} close={close} /> : <WebPageSkeleton />;
}

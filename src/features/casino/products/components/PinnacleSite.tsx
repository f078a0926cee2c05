/*
 * Turns the state of one login into a page: a skeleton while it loads, an error that offers a
 * retry, or the site in a frame once there is a URL. It never starts a login itself; that is left
 * to the owner of `logins`, also through `onRetry`.
 */
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { SiteFrame } from "@/features/web/components/SiteFrame";
import { PokerPageSkeleton } from "@/ui_kit/skeletons/casinoSkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import type { PinnacleLoginController, PinnacleProduct } from "../PinnacleLoginController";

interface Props {
  readonly logins: PinnacleLoginController;
  readonly product: PinnacleProduct;
  readonly onRetry: () => void;
  readonly close: () => void;
}

/** The third-party sportsbook or its e-sports site, once the player is logged in there. */
export function PinnacleSite({ logins, product, onRetry, close }: Props) {
  // A change to the other product's login leaves this entry the same object.
  const { status, url } = useNotifier(logins, ({ logins }) => logins[product]);
  return (
    <PageContent
      status={status}
      isEmpty={url === ""}
      skeleton={<PokerPageSkeleton />}
      empty={{ drawing: "plug", title: translate("LOADING.PAGE_ERROR") }}
      onRetry={onRetry}
    >
      <SiteFrame url={url} close={close} />
    </PageContent>
  );
}

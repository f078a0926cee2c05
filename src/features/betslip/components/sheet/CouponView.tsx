import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { usePageFrame } from "@/page_frame/PageFrame";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { BetslipController } from "../../BetslipController";
import { isSportBlocked, showSportBlockerSheet } from "../../sheet/sportBlocker";
import { OncePerFrame } from "../stake/OncePerFrame";
import { PlaceDudButtonWidget } from "../stake/PlaceDudButtonWidget";
import { CouponHeaderBar } from "./CouponHeaderBar";
import { DudCardList } from "./DudCardList";
import { EmptyCouponView } from "./EmptyCouponView";

/** The slip itself: the tabs for kinds of bets, the bets, and the button that places them. */
export function CouponView() {
  const { picks } = useController(BetslipController);
  const isEmpty = useController(BetslipController, ({ isEmpty }) => isEmpty);
  const isBlocked = useController(UserSessionController, isSportBlocked);
  const { kind } = usePageFrame();
  // Only the main tab has these empty states: the sheet closes when the slip is empty or the player is
  // blocked.
  if (isEmpty && kind === "tab") return <EmptyCouponView />;
  if (isBlocked && kind === "tab") return <IdentityWanted />;
  return (
    <>
      <OncePerFrame canWait={() => picks.isFollowing}>
        <CouponHeaderBar />
        <DudCardList />
      </OncePerFrame>
      {/* A second `OncePerFrame`, without `canWait`: the button must always show the latest prices. */}
      <OncePerFrame>
        <PageFooter>
          <PlaceDudButtonWidget />
        </PageFooter>
      </OncePerFrame>
    </>
  );
}

/** Replaces the slip for players who have to verify their identity first. */
const IdentityWanted = () => (
  <EmptyStateView
    drawing="identity"
    title={translate("BLOCKERS.SPORT_BLOCKER.VERIFICATION_REQUIRED")}
    text={translate("BLOCKERS.SPORT_BLOCKER.VERIFICATION_DESCRIPTION")}
    action={{
      text: translate("BLOCKERS.SPORT_BLOCKER.HERE_BUTTON"),
      onTap: showSportBlockerSheet,
    }}
  />
);

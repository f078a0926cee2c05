import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { usePageFrame } from "@/shell/PageFrame";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { BetslipController } from "../../BetslipController";
import { isSportBlocked } from "../../sheet/sportBlocker";
import { OncePerFrame } from "../stake/OncePerFrame";
import { PlaceDudButtonWidget } from "../stake/PlaceDudButtonWidget";
import { BlockedCouponView } from "./BlockedCouponView";
import { CouponHeaderBar } from "./CouponHeaderBar";
import { DudCardList } from "./DudCardList";
import { EmptyCouponView } from "./EmptyCouponView";

/** The slip itself: which kind of bets, the bets, and the button that places them. */
export function CouponView() {
  const { picks } = useController(BetslipController);
  const isEmpty = useController(BetslipController, ({ selections }) => selections.length === 0);
  const isBlocked = useController(UserSessionController, isSportBlocked);
  const { kind } = usePageFrame();
  // A sheet goes in both cases.
  if (isEmpty && kind === "tab") return <EmptyCouponView />;
  if (isBlocked && kind === "tab") return <BlockedCouponView />;
  return (
    <>
      <OncePerFrame canWait={() => picks.isFollowing}>
        <CouponHeaderBar />
        <DudCardList />
      </OncePerFrame>
      {/* A tap is for the newest prices: they don't wait here. */}
      <OncePerFrame>
        <PageFooter>
          <PlaceDudButtonWidget />
        </PageFooter>
      </OncePerFrame>
    </>
  );
}

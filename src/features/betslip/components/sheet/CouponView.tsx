import { useController } from "@/core/state/useController";
import { usePageFrame } from "@/shell/PageFrame";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { BetslipController } from "../../BetslipController";
import { OncePerFrame } from "../stake/OncePerFrame";
import { PlaceDudButtonWidget } from "../stake/PlaceDudButtonWidget";
import { CouponHeaderBar } from "./CouponHeaderBar";
import { DudCardList } from "./DudCardList";
import { EmptyCouponView } from "./EmptyCouponView";

/** The slip itself: which kind of bets, the bets, and the button that places them. */
export function CouponView() {
  const { picks } = useController(BetslipController);
  const isEmpty = useController(BetslipController, ({ selections }) => selections.length === 0);
  const { kind } = usePageFrame();
  // A sheet goes when it's empty.
  if (isEmpty && kind === "tab") return <EmptyCouponView />;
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

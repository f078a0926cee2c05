/*
 * Shows a logged-in player's placed bets as a filterable list, and a login notice to everyone
 * else. The session's login state picks between the two, so the hooks of the list run only for a
 * logged-in player. Filter, load status, error text and bet numbers all come from one shared
 * controller, and a pull to refresh goes back to it.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { LoginNotice } from "@/features/auth/components/LoginNotice";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FilteredList } from "@/ui_kit/lists/FilteredList";
import { MyBetsSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { DudCard } from "../components/cards/DudCard";
import { BetFilterBar } from "../components/filter/BetFilterBar";
import { inviteToLiveGames } from "../components/inviteToLiveGames";
import { useShownBets } from "../components/useShownBets";
import { MyBetsController } from "../MyBetsController";

export function BetsTab() {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  if (isLoggedIn) return <Bets />;
  return (
    <LoginNotice
      drawing="receipt"
      title={translate("COUPON.EMPTY_BETS.TITLE")}
      text={translate("MY_BETS.GET_HISTORY.ERROR_IS_USER_LOGIN.SUB_TITLE")}
      testID="MyBetsPage_CouponEmptyState_COUPON.EMPTY_BETS.TITLE_(unauthorized)"
    />
  );
}

/**
 * A component of its own because hooks can't follow the early return in `BetsTab`.
 */
function Bets() {
  useShownBets();
  // Taken whole for the sake of `reload`; the values that the list shows are picked one by one
  // below.
  const myBets = useController(MyBetsController);
  const filter = useController(MyBetsController, (it) => it.filter);
  const status = useController(MyBetsController, (it) => it.status);
  const errorText = useController(MyBetsController, (it) => it.errorText);
  const betIds = useController(MyBetsController, (it) => it.betIds);
  return (
    <FilteredList
      top={<BetFilterBar />}
      filter={filter}
      status={status}
      items={betIds}
      leadsToNew
      keyOf={String}
      renderItem={renderBet}
      skeleton={<MyBetsSkeleton />}
      empty={{
        drawing: "receipt",
        title: translate("COUPON.EMPTY_BETS.TITLE"),
        text: translate(`COUPON.EMPTY_BETS.${filter ? "FILTERED" : "SUBTITLE"}`),
        // No button to live games while a filter is set: the player is looking for existing bets.
        action: filter ? undefined : inviteToLiveGames(),
        testID: "MyBetsPage_CouponEmptyState_COUPON.EMPTY_BETS.TITLE_(authorized)",
        titleTestID: "CouponEmptyState_EMPTY_PAGE.TITLE",
        textTestID: "CouponEmptyState_EMPTY_PAGE.SUB_TITLE",
      }}
      errorTitle={translate("MY_BETS.GET_HISTORY.ERROR.TITLE")}
      errorText={errorText}
      errorTestID="MyBetsPage_CouponEmptyState_GET_HISTORY.ERROR.TITLE"
      retryTestID="MyBetsPage_BUTTON.RELOAD_PAGE"
      onRefresh={() => myBets.reload()}
    />
  );
}

/**
 * Stands outside the component so that the list gets the same function on every render. An item is
 * just the bet's number, which `keyOf` turns from 7 into the key "7".
 */
const renderBet = ({ item }: { readonly item: number }) => <DudCard dudId={item} />;

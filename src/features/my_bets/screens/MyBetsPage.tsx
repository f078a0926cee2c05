import { FlashList } from "@shopify/flash-list";
import { useEffect } from "react";
import { translate } from "@/core/localization/translate";
import { openLoginPage } from "@/core/navigation/loginPages";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { usePageFrame } from "@/shell/PageFrame";
import { PageHeader } from "@/shell/PageHeader";
import { EmptyStateView } from "@/ui_kit/EmptyStateView";
import { ListCell } from "@/ui_kit/lists/ListCell";
import { PageContent } from "@/ui_kit/PageContent";
import { PullToRefresh } from "@/ui_kit/PullToRefresh";
import { MyBetsSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { DudCard } from "../components/cards/DudCard";
import { MyBetsController } from "../MyBetsController";

/** The bets that the player has placed, as a main tab, beside the slip, or as a page of its own. */
export function MyBetsPage() {
  const { kind } = usePageFrame();
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  return (
    <>
      {kind !== "tab" && <PageHeader title={translate("LEFT_DRAWER.MY_BETS")} />}
      {isLoggedIn ? <BetList /> : <LoginNotice />}
    </>
  );
}

function BetList() {
  const { kind } = usePageFrame();
  const myBets = useController(MyBetsController);
  const status = useController(MyBetsController, (myBets) => myBets.status);
  const betIds = useController(MyBetsController, (myBets) => myBets.betIds);
  useEffect(() => {
    myBets.reload();
    return () => {
      if (kind === "tab") return;
      myBets.clearFilter();
      myBets.unsubscribeOpenDudScores();
    };
  }, [myBets, kind]);
  return (
    <PageContent
      status={status}
      isEmpty={betIds.length === 0}
      skeleton={<MyBetsSkeleton />}
      empty={{
        drawing: "receipt",
        title: translate("COUPON.EMPTY_BETS.TITLE"),
        text: translate("COUPON.EMPTY_BETS.SUBTITLE"),
      }}
      errorTitle={translate("MY_BETS.GET_HISTORY.ERROR.TITLE")}
      onRetry={() => myBets.reload()}
    >
      <FlashList
        data={betIds}
        keyExtractor={String}
        renderItem={renderBet}
        CellRendererComponent={ListCell}
        refreshControl={
          <PullToRefresh isRefreshing={status === "loading"} onRefresh={() => myBets.reload()} />
        }
      />
    </PageContent>
  );
}

const LoginNotice = () => (
  <EmptyStateView
    drawing="receipt"
    title={translate("COUPON.EMPTY_BETS.TITLE")}
    text={translate("MY_BETS.GET_HISTORY.ERROR_IS_USER_LOGIN.SUB_TITLE")}
    action={{ text: translate("APP_BAR_BALANCE_BUTTON.LOGIN"), onTap: () => openLoginPage() }}
  />
);

const renderBet = ({ item }: { readonly item: number }) => <DudCard dudId={item} />;

import { useEffect, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { openLoginPage } from "@/core/navigation/loginPages";
import type { Page } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CollapsingFrame } from "@/ui_kit/frames/CollapsingFrame";
import { PullToRefresh } from "@/ui_kit/frames/PullToRefresh";
import { CollapsingList } from "@/ui_kit/lists/CollapsingList";
import { MyBetsSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { PageContent } from "@/ui_kit/states/PageContent";
import { DudCard } from "../components/cards/DudCard";
import { BetFilterBar } from "../components/filter/BetFilterBar";
import { useShownBets } from "../components/useShownBets";
import { MyBetsController } from "../MyBetsController";

declare module "@/core/navigation/pages" {
  interface Pages {
    /** The bets that the player has placed, without a frame. */
    BetsTab: Page;
  }
}

export function BetsTab() {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  return isLoggedIn ? <Bets /> : <LoginNotice />;
}

function Bets() {
  useShownBets();
  const filter = useController(MyBetsController, (it) => it.filter);
  return (
    <CollapsingFrame top={<BetFilterBar />} pageKey={filter}>
      <BetList />
    </CollapsingFrame>
  );
}

function BetList() {
  const myBets = useController(MyBetsController);
  const status = useController(MyBetsController, (it) => it.status);
  const errorText = useController(MyBetsController, (it) => it.errorText);
  const betIds = useController(MyBetsController, (it) => it.betIds);
  const isFiltered = useController(MyBetsController, (it) => it.filter !== undefined);
  // News come by themselves all the time. Only who pulls waits for them.
  const [isPulled, setPulled] = useState(false);
  const isRefreshing = isPulled && status === "loading";
  const hasBets = betIds.length > 0;
  useEffect(() => {
    if (!isPulled || status === "loading") return;
    setPulled(false);
    if (status !== "error" || !hasBets) return;
    // They stay, and would pass for current.
    showToast(errorText || translate("LOADING.ERROR_TEXT"), {
      type: "error",
      title: translate("MY_BETS.GET_HISTORY.ERROR.TITLE"),
    });
  }, [isPulled, status, hasBets, errorText]);
  const refresh = () => {
    myBets.reload();
    setPulled(true);
  };
  const content = (
    <PageContent
      status={status}
      isEmpty={!hasBets}
      skeleton={<MyBetsSkeleton />}
      empty={{
        drawing: "receipt",
        title: translate("COUPON.EMPTY_BETS.TITLE"),
        text: translate(`COUPON.EMPTY_BETS.${isFiltered ? "FILTERED" : "SUBTITLE"}`),
      }}
      errorTitle={translate("MY_BETS.GET_HISTORY.ERROR.TITLE")}
      errorText={errorText}
      onRetry={refresh}
    >
      <CollapsingList
        data={betIds}
        keyExtractor={String}
        renderItem={renderBet}
        refreshing={isRefreshing}
        onRefresh={refresh}
      />
    </PageContent>
  );
  if (hasBets) return content;
  return (
    <ScrollView
      contentContainerStyle={styles.empty}
      refreshControl={<PullToRefresh isRefreshing={isRefreshing} onRefresh={refresh} />}
    >
      {content}
    </ScrollView>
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

const styles = StyleSheet.create({ empty: { flexGrow: 1 } });

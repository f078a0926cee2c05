/*
 * Shows the player's active investments under an app bar, and opens the sheet to sell one of them
 * back. The list, its status and its loading belong to a resource in InvestBookController, which
 * this page watches while mounted. The sheet reads the same resource, so a reload reaches both.
 * Pulling down and retrying share one load.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { PullToRefresh } from "@/ui_kit/frames/PullToRefresh";
import { WalletListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { AppText } from "@/ui_kit/text/AppText";
import { ActiveInvestmentCard } from "../invest/components/ActiveInvestmentCard";
import { InvestBookController } from "../invest/InvestBookController";
import type { InvestmentItem } from "../invest/InvestmentItem";

/** The player's investments. */
export function ActiveInvestmentsPage() {
  return (
    <View style={styles.page}>
      <MainAppBar title={translate("INVEST_BOOK.MY_ACTIVE_INVESTMENTS.TITLE")} />
      <PlayersOnly>
        <Investments />
      </PlayersOnly>
    </View>
  );
}

function Investments() {
  const investBook = useController(InvestBookController);
  // Destructured and called on their own, so both functions must work without the resource as
  // `this`.
  const { watch, load } = investBook.activeInvestments;
  const status = useController(InvestBookController, (it) => it.activeInvestments.status);
  // Status and value are selected apart because they change apart: during a reload the status is
  // "loading" while the former investments may still be here. That case turns the pull spinner;
  // loading with an empty list leaves it off.
  const investments = useController(InvestBookController, (it) => it.activeInvestments.value);
  useEffect(() => watch(), [watch]);
  // Only the key goes to the sheet, for instance "1 EUR" for collection 1 in euros. The sheet
  // looks the investment up by it, so it follows later changes of the balance instead of keeping
  // the amount from the time of the tap.
  const burnOut = ({ key }: InvestmentItem) => openSheet("BurnOutSheet", { investmentKey: key });
  return (
    <ScrollView
      contentContainerStyle={styles.list}
      refreshControl={
        <PullToRefresh
          isRefreshing={status === "loading" && investments.length > 0}
          onRefresh={load}
        />
      }
    >
      <PageContent
        status={status}
        isEmpty={investments.length === 0}
        skeleton={<WalletListSkeleton count={3} />}
        empty={{
          drawing: "box",
          title: translate("INVEST_BOOK.MY_ACTIVE_INVESTMENTS.NO_RESULTS"),
        }}
        onRetry={load}
      >
        <AppText color="textSecondary" style={styles.intro}>
          {translate("INVEST_BOOK.MY_ACTIVE_INVESTMENTS.DESCRIPTION")}
        </AppText>
        {investments.map((investment) => (
          <ActiveInvestmentCard
            key={investment.key}
            investment={investment}
            onBurnOut={() => burnOut(investment)}
          />
        ))}
      </PageContent>
    </ScrollView>
  );
}

/**
 * `flexGrow` lets short content, such as the empty state, fill the height of the screen, while a
 * longer list still scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { flexGrow: 1, gap: 8, paddingBottom: 16 },
  intro: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8 },
});

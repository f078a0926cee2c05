/*
 * Shows the withdrawal requests held by the controller's `requests.list`, and reloads them on a
 * pull or a retry. Loading looks different depending on what is there: with rows on screen, the
 * pull indicator turns above them, and without rows it stays off and leaves the skeleton to
 * `PageContent`.
 */
import { ScrollView, StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { useWhileUncovered } from "@/core/navigation/ViewVisibility";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useFabInset } from "@/ui_kit/frames/FabFrame";
import { PullToRefresh } from "@/ui_kit/frames/PullToRefresh";
import { FilteredListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { WithdrawalController } from "../WithdrawalController";
import { WithdrawalRequestRow } from "./WithdrawalRequestRow";

/** The player's requested withdrawals, the latest first, as the backend sorts them. */
export function WithdrawalRequestList() {
  // This is the `BackendResource` itself. Its status and its value are subscribed to separately
  // below.
  const { list } = useController(WithdrawalController).requests;
  const status = useNotifier(list, (it) => it.status);
  // Starts as an empty array, so its length can be read before the first answer. A successful
  // cancellation replaces the array at once and then reloads it, so the row changes even if the
  // reload fails.
  const requests = useNotifier(list, (it) => it.value);
  // Space below the last row, so that it can be scrolled clear of the floating button.
  const paddingBottom = useFabInset();
  // Below a game, each change of the balance would load it.
  useWhileUncovered(() => list.watch());
  return (
    <ScrollView
      contentContainerStyle={[styles.list, { paddingBottom }]}
      refreshControl={
        <PullToRefresh
          isRefreshing={status === "loading" && requests.length > 0}
          onRefresh={list.load}
        />
      }
    >
      <PageContent
        status={status}
        isEmpty={requests.length === 0}
        skeleton={<FilteredListSkeleton count={5} />}
        empty={{
          drawing: "wallet",
          title: translate("WALLET.EMPTY_PAGE.TITLE"),
          text: translate("WALLET.EMPTY_PAGE.SUB_TITLE"),
        }}
        errorTitle={translate("WALLET.ERROR.WITHDRAWALS")}
        onRetry={list.load}
      >
        {requests.map((request) => (
          <WithdrawalRequestRow key={request.id} request={request} />
        ))}
      </PageContent>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 1 } });

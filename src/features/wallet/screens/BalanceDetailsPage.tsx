/*
 * Shows the single movements behind one document of the balance history, each with its time and
 * signed amount. The opener passes the document's id and the title; the id starts the page's
 * controller, whose status and details then drive the content. Each amount is formatted first and
 * then passed through the hook for hidden text, so no row shows a figure that skipped it.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { formatSignedAmount } from "@/core/formats/formatRoundedAmount";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { useHiddenText } from "@/page_frame/useHiddenText";
import { ListRow } from "@/ui_kit/rows/ListRow";
import { RowValue } from "@/ui_kit/rows/RowValue";
import { FilteredListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { BalanceDetailsController } from "../history/BalanceDetailsController";

/**
 * The title comes with the arguments, so the app bar can show it before the details have loaded,
 * or if loading fails.
 */
export function BalanceDetailsPage({
  arguments: { documentId, title },
}: PageProps<"BalanceDetailsPage">) {
  // The controller needs the document's id before it has anything to load, so starting it is part
  // of obtaining it. Its `load` is later passed bare as the retry handler, and must work without
  // `this`.
  const controller = usePageController(BalanceDetailsController, (it) => it.start(documentId));
  const status = useNotifier(controller, (it) => it.status);
  // The rows are keyed by their index, which holds only while this list isn't reordered or added
  // to in the middle.
  const details = useNotifier(controller, (it) => it.details);
  const hide = useHiddenText();
  const leftToRight = useLeftToRight();
  // The colour is chosen from the amount itself, not from its text: 5 gets "positiveIcon", while 0
  // and -5 both get "textPrimary". Amounts are decimal objects, so they are compared with
  // `greaterThan` rather than with `>`.
  return (
    <View style={styles.page}>
      <MainAppBar title={title} />
      <ScrollView contentContainerStyle={styles.list}>
        <PageContent
          status={status}
          isEmpty={details.length === 0}
          skeleton={<FilteredListSkeleton count={4} />}
          empty={{
            drawing: "receipt",
            title: translate("WALLET.BALANCE_HISTORY.DETAILS.EMPTY_TITLE"),
            text: translate("WALLET.BALANCE_HISTORY.DETAILS.EMPTY_TEXT"),
          }}
          errorTitle={translate("WALLET.BALANCE_HISTORY.ERROR.TITLE")}
          onRetry={controller.load}
        >
          {details.map(({ created, amount }, index) => (
            <ListRow
              // biome-ignore lint/suspicious/noArrayIndexKey: they have no number of their own, and stay as they are.
              key={index}
              title={leftToRight(formatEpochSeconds(created))}
            >
              <RowValue
                isStrong
                text={hide(formatSignedAmount(amount))}
                color={amount.greaterThan(0) ? "positiveIcon" : "textPrimary"}
              />
            </ListRow>
          ))}
        </PageContent>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, list: { flexGrow: 1 } });

/*
 * Finds one collection by the id in the page's arguments and shows it, or an empty state if the
 * controller has none with that id.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { InvestCollectionView } from "../invest/components/InvestCollectionView";
import { InvestBookController } from "../invest/InvestBookController";

/** One offer of the invest book. */
export function InvestCollectionPage({
  arguments: { collectionId },
}: PageProps<"InvestCollectionPage">) {
  // The page gets an id rather than the collection itself, so it follows the controller: when the
  // lookup starts or stops finding something, the page switches between the two views. The
  // collection view is returned alone, without the app bar that the empty state has.
  const collection = useController(InvestBookController, (it) => it.findCollection(collectionId));
  if (collection) return <InvestCollectionView collection={collection} />;
  return (
    <View style={styles.page}>
      <MainAppBar title={translate("INVEST_BOOK_PAGE.TITLE")} />
      <EmptyStateView
        drawing="box"
        title={translate("INVEST_BOOK.NO_OFFERS.TITLE")}
        text={translate("INVEST_BOOK.NO_OFFERS.TEXT")}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

import { useState } from "react";
import { View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { MainAppBar } from "@/shell/app_bar/MainAppBar";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { InvestBrandView } from "../invest/components/InvestBrandView";
import { InvestCollectionView } from "../invest/components/InvestCollectionView";
import { InvestBookController } from "../invest/InvestBookController";

/** What the player has chosen in the invest book: a brand, or one of its offers. */
export function InvestBrandPage() {
  const investBook = useController(InvestBookController);
  // The next page changes it.
  const [choice] = useState(investBook.choice);
  const collection = useController(InvestBookController, (it) =>
    choice && "collectionId" in choice ? it.findCollection(choice.collectionId) : undefined,
  );
  if (choice && "brandKey" in choice) return <InvestBrandView brandKey={choice.brandKey} />;
  if (collection) return <InvestCollectionView collection={collection} />;
  return (
    <View style={{ flex: 1 }}>
      <MainAppBar title={translate("INVEST_BOOK_PAGE.TITLE")} />
      <EmptyStateView
        drawing="box"
        title={translate("INVEST_BOOK.NO_OFFERS.TITLE")}
        text={translate("INVEST_BOOK.NO_OFFERS.TEXT")}
      />
    </View>
  );
}

import { View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { requireLogin } from "@/core/navigation/requireLogin";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { LinkRow } from "@/ui_kit/rows/LinkRow";

/** Shares in houses: those on offer, and those that the player holds. */
export const InvestBookPage = () => (
  <View>
    <MainAppBar
      title={translate("INVEST_BOOK_PAGE.TITLE")}
      actions={<AppBarAccountArea kind="sport" />}
    />
    <LinkRow
      icon="grid"
      title={translate("INVEST_BOOK_PAGE.INVEST_BOOK_SECTION.TITLE")}
      onTap={() => openPage("InvestCollectionsPage")}
    />
    <LinkRow
      icon="statistics"
      title={translate("INVEST_BOOK_PAGE.ACTIVE_INVESTMENTS_SECTION.TITLE")}
      onTap={() => requireLogin(() => openPage("ActiveInvestmentsPage"), "invest_book")}
    />
  </View>
);

/*
 * Shows TV games with a search field and a tab for all of them. The selected tab isn't kept in the
 * page: it's stored as a key under tvGamesIndex in the shared navigation values, which a tap
 * writes and the page reads back.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { navigationValues } from "@/core/navigation/navigationValues";
import type { PageProps } from "@/core/navigation/PageProps";
import { useChosenTab } from "@/core/navigation/useChosenTab";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { TvGamesSkeleton } from "@/ui_kit/skeletons/casinoSkeletons";
import { ProductGamesView } from "../products/components/ProductGamesView";
import { TvGamesController } from "../products/TvGamesController";

/** TV games. A link can select the tab of a provider, even while the page is open. */
export function TvGamesPage({ arguments: titled }: PageProps<"TvGamesPage">) {
  // The name must match the one written in onTab below. With two different names, a tap would no
  // longer reach the selectedKey that ProductGamesView gets.
  const { key } = useChosenTab("tvGamesIndex");
  return (
    <View style={styles.page}>
      <MainAppBar
        title={titled?.title || translate("TV_GAMES.TITLE")}
        actions={<AppBarAccountArea kind="casino" />}
      />
      <ProductGamesView
        type={TvGamesController}
        place="TV_GAMES_PAGE"
        allTitle={translate("TV_GAMES.ALL")}
        selectedKey={key}
        onTab={(key) => navigationValues.setValue("tvGamesIndex", { key })}
        hasSearch
        skeleton={<TvGamesSkeleton />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

/*
 * Shows casino games in one searchable list under an app bar. The page keeps no state of its own:
 * it hands a controller class to ProductGamesView, which gets the skeleton and the search setting
 * with it. A title from the page's arguments comes first, and an empty one counts as missing, so
 * the translated title replaces it.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { GamesPageSkeleton } from "@/ui_kit/skeletons/casinoSkeletons";
import { ChapterGamesController } from "../products/ChapterGamesController";
import { ProductGamesView } from "../products/components/ProductGamesView";

/** The site's "Games": casino games outside the lobbies, in one list with a search field. */
export const GamesChapterPage = ({ arguments: titled }: PageProps<"GamesChapterPage">) => (
  <View style={styles.page}>
    <MainAppBar
      title={titled?.title || translate("GAMES_GAMES.GAMES_GAMES_PAGE.TITLE")}
      actions={<AppBarAccountArea kind="casino" />}
    />
    <ProductGamesView
      type={ChapterGamesController}
      place="GAMES_PAGE"
      hasSearch
      skeleton={<GamesPageSkeleton />}
    />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });

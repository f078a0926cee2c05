/*
 * Shows all virtual sports, with a tab for all providers together. The key from the page's
 * arguments is passed as startKey, a starting point only: unlike a page that passes selectedKey
 * and onTab, this one neither stores the tab nor hears of its changes. The arguments object is
 * required, though its title may be empty.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { VirtualSportsSkeleton } from "@/ui_kit/skeletons/casinoSkeletons";
import { ProductGamesView } from "../products/components/ProductGamesView";
import { VirtualSportsGamesController } from "../products/VirtualSportsGamesController";

/** All virtual sports. A link can select the tab of a provider. */
export const VirtualSportsPage = ({
  arguments: { title, gameKey },
}: PageProps<"VirtualSportsPage">) => (
  <View style={styles.page}>
    <MainAppBar
      title={title || translate("VIRTUAL_SPORTS.TITLE")}
      actions={<AppBarAccountArea kind="casino" />}
    />
    <ProductGamesView
      type={VirtualSportsGamesController}
      place="virtual_sports"
      allTitle={translate("VIRTUAL_SPORTS.ALL")}
      startKey={gameKey}
      skeleton={<VirtualSportsSkeleton />}
    />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });

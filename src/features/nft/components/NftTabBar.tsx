/*
 * Draws the tabs in the order of nftTabs and keeps the chosen index in navigationValues, not in
 * local state. A tap writes the index there and useNftTab reads it back, which also moves
 * useNftShop to the other shop. The order must match nftSourceAt, where index 0 means "local".
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { navigationValues } from "@/core/navigation/navigationValues";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { TextTabs } from "@/ui_kit/tabs/TextTabs";
import { nftTabs } from "../nftSources";
import { useNftTab } from "./useNftShop";

/** The site's own collections, and those of all sites. */
export function NftTabBar() {
  const { pageBackground: backgroundColor, divider: borderColor } = useAppTheme();
  return (
    <View style={[styles.bar, { backgroundColor, borderColor }]}>
      <TextTabs
        tabs={nftTabs.map((tab) => ({
          key: tab,
          label: translate(`NFT_REWARDS.TABS.${tab.toUpperCase()}`),
        }))}
        selectedIndex={useNftTab()}
        onSelected={(index) => navigationValues.setValue("nftRewardsIndex", { index })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ bar: { borderBottomWidth: 1 } });

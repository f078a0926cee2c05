/*
 * Shows the tabs from `walletTabs` that apply now, and the content of the selected one. The
 * optional arguments can name the first tab and a balance, which is passed to whichever content is
 * shown. The selection is kept by name and turned into a position on each render.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { TextTabBarButton } from "@/ui_kit/tabs/TextTabBarButton";
import { WalletTabContext } from "../components/WalletTabContext";
import { trackWalletOpen } from "../payments/walletEvents";
import { walletTabs } from "./walletTabs";

/** The player's wallet, with tabs for deposits, withdrawals and more. */
export function WalletPage({ arguments: start }: PageProps<"WalletPage">) {
  // A tab without `isShown` gives undefined, which isn't false, so it stays.
  const tabs = walletTabs.filter(({ isShown }) => isShown?.() !== false);
  // The arguments count only for the first render. If the name belongs to a hidden tab,
  // `findIndex` gives -1 and `Math.max` turns that into 0, the first tab.
  const [selected, setSelected] = useState(start?.tab ?? tabs[0]?.name);
  const index = Math.max(
    tabs.findIndex(({ name }) => name === selected),
    0,
  );
  const Content = tabs[index]?.Content;
  useEffect(trackWalletOpen, []);
  return (
    <View style={styles.page}>
      <MainAppBar title={translate("WALLET.TITLE")} />
      <TextTabBarButton
        titles={tabs.map(({ title }) => translate(title))}
        selectedIndex={index}
        isScrollable
        onTap={(tapped) => {
          // Runs for taps only: the tab that the page starts with isn't reported, and a second tap
          // on the current one is.
          tabs[tapped]?.onTap?.();
          setSelected(tabs[tapped]?.name);
        }}
      />
      <WalletTabContext value={true}>
        {Content && <Content balance={start?.balance} />}
      </WalletTabContext>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

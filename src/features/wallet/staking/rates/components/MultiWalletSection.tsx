import { StyleSheet, View } from "react-native";
import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ExchangeRateBanner } from "./ExchangeRateBanner";
import { TokenWalletSwitch } from "./TokenWalletSwitch";

/** For sites with a token of their own: its price, and the player's account in it. */
export const MultiWalletSection = () =>
  buildSettings.realMoneyGamingEnabled && siteConfig().features.multiwallet ? (
    <MultiWallet />
  ) : null;

function MultiWallet() {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  return (
    <View style={styles.row}>
      <ExchangeRateBanner />
      {isLoggedIn && <TokenWalletSwitch />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    // On the smallest phones the price needs a line of its own.
    flexWrap: "wrap",
    justifyContent: "space-between",
    gap: 8,
    marginTop: 8,
    paddingHorizontal: 8,
  },
});

/*
 * Places the strip of jackpots in the slots' lobby, with some space above, if the build, the
 * site's configuration and the brand all allow it.
 */
import { StyleSheet, View } from "react-native";
import { casinoValues } from "@/core/brand/casinoValues";
import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";
import { JackpotsChapter } from "./JackpotsChapter";

/** The button in the slots' lobby that opens the jackpots. */
export function JackpotsButton() {
  // The site's jackpot setting is read only in builds with real money gaming.
  const isOffered = buildSettings.realMoneyGamingEnabled && siteConfig().jackpot.enabled;
  if (!isOffered || !casinoValues.hasLobbyButtons) return null;
  return (
    <View style={styles.frame}>
      <JackpotsChapter place="casino_slots" />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { paddingTop: 8 } });

import { StyleSheet, View } from "react-native";
import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";
import { JackpotsChapter } from "./JackpotsChapter";

/** The jackpots in the lobby of the slots. */
export const JackpotsButton = () =>
  buildSettings.realMoneyGamingEnabled && siteConfig().jackpot.enabled ? (
    <View style={styles.frame}>
      <JackpotsChapter place="casino_slots" />
    </View>
  ) : null;

const styles = StyleSheet.create({ frame: { paddingTop: 8 } });

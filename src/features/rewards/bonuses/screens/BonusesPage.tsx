/*
 * Shows the bonuses menu in a scrolling area below the app bar, and reports the visit to
 * analytics.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { BonusesMenu } from "../components/BonusesMenu";

/** The entry to all kinds of bonuses. */
export function BonusesPage() {
  // The empty dependency list ties the event to the page's mounting, so later renders don't log it
  // again.
  useEffect(() => logAnalyticsEvent("bonuses_screen_view"), []);
  return (
    <View style={styles.page}>
      <MainAppBar title={translate("BONUSES.TITLE")} actions={<AppBarAccountArea kind="sport" />} />
      <PlayersOnly>
        <ScrollView contentContainerStyle={styles.rows}>
          <BonusesMenu />
        </ScrollView>
      </PlayersOnly>
    </View>
  );
}

/**
 * `flexGrow` lets a short menu fill the height, while a longer one still scrolls.
 */
const styles = StyleSheet.create({ page: { flex: 1 }, rows: { flexGrow: 1 } });

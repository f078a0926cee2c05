/*
 * Shows the cashback banner in a scrolling area, with the footer for calculating and paying out
 * below it. The controller is opened while the content is mounted, and `place` passes through to
 * the footer, which hands it to the controller for analytics.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { CashBackCashOutController } from "../CashBackCashOutController";
import { CashbackBanner } from "../components/CashbackBanner";
import { CashbackFooter } from "../components/CashbackFooter";

/** Cashback: pays back a part of what the player lost in the casino. */
export const CashbackPage = ({ arguments: { place } }: PageProps<"CashbackPage">) => (
  <View style={styles.page}>
    <MainAppBar
      title={translate("CASINO_CASHBACK.TITLE")}
      actions={<AppBarAccountArea kind="casino" />}
    />
    <PlayersOnly>
      <Cashback place={place} />
    </PlayersOnly>
  </View>
);

/**
 * Separate from the page, so that the effect belongs to the content inside `PlayersOnly` and not
 * to the frame around it.
 */
function Cashback({ place }: { readonly place: string }) {
  const cashback = useController(CashBackCashOutController);
  // `open` returns its disposer, which React runs as the cleanup on leaving. Opening also clears
  // the last calculated amount, so a new visit doesn't offer an old sum.
  useEffect(() => cashback.open(), [cashback]);
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <CashbackBanner />
      </ScrollView>
      <CashbackFooter place={place} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingHorizontal: 8, paddingTop: 8, paddingBottom: 16 },
});

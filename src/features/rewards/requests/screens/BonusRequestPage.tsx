/*
 * Frames the bonus request page with the app bar and, inside `PlayersOnly`, picks one of two ways
 * to request. The brand's `takesRequests` value decides: either the app's own tabs, or the
 * partner's site with a spacer below it.
 */
import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { bonusValues } from "@/core/brand/bonusValues";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { BonusRequestSite } from "../components/BonusRequestSite";
import { BonusRequestTabs } from "../components/BonusRequestTabs";

/** Where players ask for a bonus: in the app, or on the partner's site. */
export function BonusRequestPage({ close }: PageProps<"BonusRequestPage">) {
  // Read from the context directly, which gives null where no provider is present, hence the
  // optional access below. Only the partner's site gets a spacer of this height, which keeps it
  // clear of the bottom edge of the screen.
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <View style={styles.page}>
      <MainAppBar
        title={translate("BONUSES.TABS.SPORTSBOOK.BONUS_REQUEST")}
        actions={<AppBarAccountArea kind="casino" />}
      />
      <PlayersOnly>
        {bonusValues.takesRequests ? (
          <BonusRequestTabs />
        ) : (
          <>
            <BonusRequestSite close={close} />
            <View style={{ height: insets?.bottom }} />
          </>
        )}
      </PlayersOnly>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

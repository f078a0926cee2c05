/*
 * Lays out the loyalty page: an app bar with the account area, and below it the levels inside
 * `PlayersOnly`. The page keeps no state of its own; `place` arrives with its arguments and is
 * passed on to `LoyaltyLevels`.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { LoyaltyLevels } from "../components/LoyaltyLevels";

/** The newer loyalty programme: the player's level, and the benefits of all levels. */
export const LoyaltyV2Page = ({ arguments: { place } }: PageProps<"LoyaltyV2Page">) => (
  <View style={styles.page}>
    <MainAppBar
      title={translate("LEFT_DRAWER.LOYALTY_PROGRAM")}
      actions={<AppBarAccountArea kind="casino" />}
    />
    <PlayersOnly>
      <LoyaltyLevels place={place} />
    </PlayersOnly>
  </View>
);

/**
 * Fills the available height, so that the content below the app bar has a bounded space.
 */
const styles = StyleSheet.create({ page: { flex: 1 } });

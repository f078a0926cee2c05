/*
 * Frames the content of one bonus with the app bar. The page's arguments go on to `BonusContent`
 * as `seen`; the bar stands outside `PlayersOnly`, so it doesn't depend on what that shows.
 */
import { StyleSheet, View } from "react-native";
import type { PageProps } from "@/core/navigation/PageProps";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { BonusContent } from "../components/BonusContent";

/** One bonus in full. */
export const BonusDetailsPage = ({ arguments: seen }: PageProps<"BonusDetailsPage">) => (
  <View style={styles.page}>
    <MainAppBar actions={<AppBarAccountArea kind="sport" />} />
    <PlayersOnly>
      <BonusContent seen={seen} />
    </PlayersOnly>
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });

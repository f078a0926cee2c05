/*
 * Frames the details of one achievement with the app bar and shows them only to players. The id
 * comes from the page's arguments, and AchievementDetails looks it up itself.
 */
import { StyleSheet, View } from "react-native";
import type { PageProps } from "@/core/navigation/PageProps";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { AchievementDetails } from "../components/AchievementDetails";

/** One achievement, found by its key, so that links work before the list has loaded. */
export function AchievementDetailsPage({ arguments: page }: PageProps<"AchievementDetailsPage">) {
  // Serves as the key below. When another player logs in, the key changes and React builds the
  // details anew, so no state of the previous player stays on the open page.
  const player = useController(UserSessionController, () => currentUserId());
  return (
    <View style={styles.page}>
      <MainAppBar actions={<AppBarAccountArea kind="sport" showsLogin={false} />} />
      <PlayersOnly>
        <AchievementDetails key={player} id={page.achievementKey} />
      </PlayersOnly>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

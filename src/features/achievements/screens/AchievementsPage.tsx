/*
 * Shows the player's achievements as a grid, or a skeleton, an empty state or an error with a
 * retry in its place. AchievementsController holds the list and its status, and PageContent picks
 * what to show from them.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { AchievementsSkeleton } from "@/ui_kit/skeletons/accountSkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { AchievementsController } from "../AchievementsController";
import { AchievementsGrid } from "../components/AchievementsGrid";

/** What the player has reached, and what is still ahead. */
export const AchievementsPage = () => (
  <View style={styles.page}>
    <MainAppBar
      title={translate("ACHIEVEMENTS.TITLE")}
      actions={<AppBarAccountArea kind="sport" showsLogin={false} />}
    />
    <PlayersOnly>
      <Achievements />
    </PlayersOnly>
  </View>
);

/**
 * A component of its own, so that its effect asks for the list only once PlayersOnly has mounted
 * it.
 */
function Achievements() {
  // `load` is called without its controller, by the effect and by the retry, so it must work
  // without `this`. It must not return a promise either, as React takes an effect's result for its
  // cleanup.
  const { load } = useController(AchievementsController);
  const status = useController(AchievementsController, (it) => it.status);
  const isEmpty = useController(AchievementsController, (it) => it.achievements.length === 0);
  useEffect(load, [load]);
  return (
    <PageContent
      status={status}
      isEmpty={isEmpty}
      skeleton={<AchievementsSkeleton />}
      empty={{
        drawing: "star",
        title: translate("ACHIEVEMENTS.EMPTY.TITLE"),
        text: translate("ACHIEVEMENTS.EMPTY.TEXT"),
      }}
      errorTitle={translate("ACHIEVEMENTS.ERROR")}
      onRetry={load}
    >
      <AchievementsGrid />
    </PageContent>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

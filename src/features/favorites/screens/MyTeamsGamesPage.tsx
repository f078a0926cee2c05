/*
 * Shows the games of the followed teams, or of one of them. `FavoriteTeamsController` tells
 * whether the teams are loaded and whether there are some; `TeamsGamesController` turns them into
 * a list of games, which the teams bar and `GamesBySport` share. There are two empty states:
 * without teams the page offers to add some, and with teams but no games the list itself says so.
 */
import { StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { PageProps } from "@/core/navigation/PageProps";
import type { PageArguments } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { usePageController } from "@/core/state/usePageController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { GameListSkeleton } from "@/features/sport/components/GameListSkeleton";
import { GamesBySport } from "@/features/sport/components/GamesBySport";
import { FavoriteTeamsController } from "@/features/stars/teams/FavoriteTeamsController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { PageContent } from "@/ui_kit/states/PageContent";
import { MyTeamsBar } from "../teams/components/MyTeamsBar";
import { noTeams } from "../teams/components/noTeams";
import { TeamsGamesController } from "../teams/TeamsGamesController";

/**
 * Uses nothing of the page, so one function serves both the empty state and the bar.
 */
const openEditPage = () => openPage("MyTeamsEditPage");

/** The games of the teams that the player follows. */
export const MyTeamsGamesPage = ({ arguments: wanted }: PageProps<"MyTeamsGamesPage">) => (
  <View style={styles.page}>
    <MainAppBar
      title={translate("MY_TEAMS.GAMES_LIST.APP_BAR.TITLE")}
      actions={<AppBarAccountArea kind="sport" />}
    />
    <PlayersOnly>
      <Games {...wanted} />
    </PlayersOnly>
  </View>
);

/**
 * Separate from the page so that the list is created, and the view logged, only if `PlayersOnly`
 * renders it.
 */
function Games({ teamId, place }: PageArguments<"MyTeamsGamesPage">) {
  const teams = useController(FavoriteTeamsController);
  const status = useController(FavoriteTeamsController, ({ status }) => status);
  // Looks at the saved teams: a choice that is still being edited doesn't count here.
  const hasTeams = useController(FavoriteTeamsController, (all) => all.savedTeams.length > 0);
  // The list asks for nothing before `start`, which also makes it follow later changes of the
  // teams. `teamId` is only the first selection, and without one the games of all teams are shown.
  const list = usePageController(TeamsGamesController, (list) => {
    list.start(teamId);
    logAnalyticsEvent("my_favorite_team_screen_view", { place });
  });
  return (
    <PageContent
      status={status}
      isEmpty={!hasTeams}
      skeleton={<GameListSkeleton />}
      empty={{
        ...noTeams(),
        action: { text: translate("MY_TEAMS.ADD"), onTap: openEditPage },
      }}
      errorTitle={translate("MY_TEAMS.ERROR")}
      onRetry={teams.load}
    >
      <MyTeamsBar list={list} onEdit={openEditPage} />
      <GamesBySport
        list={list}
        hasBar={false}
        source="my_teams_games_list_page"
        empty={{ drawing: "pitch", title: translate("MY_TEAMS.GAMES_LIST.EMPTY.TITLE") }}
      />
    </PageContent>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

/*
 * Loads one tournament by its id and shows it, with its name as the page's title. The page's own
 * OpenTournamentController does the loading, and PageContent follows its status. If the loading
 * ends without a tournament, the player gets a way back to the list.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { PageProps } from "@/core/navigation/PageProps";
import { returnToPage } from "@/core/navigation/returnTo";
import { currentUserId } from "@/core/session/currentUserId";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { TournamentCardSkeleton } from "@/ui_kit/skeletons/casinoSkeletons";
import { SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { PageContent } from "@/ui_kit/states/PageContent";
import { OpenTournament } from "../tournaments/components/OpenTournament";
import { OpenTournamentController } from "../tournaments/OpenTournamentController";

/** One tournament: what it's about, its games, prizes and ranking. */
export function TournamentDetailsPage(props: PageProps<"TournamentDetailsPage">) {
  // The id is required, so the arguments are read without a check for undefined. The place
  // defaults to an empty string, which gives the analytics event a string in each case.
  const { tournamentId, place = "" } = props.arguments;
  const page = usePageController(OpenTournamentController, (page) => page.open(tournamentId));
  const tournament = useNotifier(page, ({ tournament }) => tournament);
  const status = useNotifier(page, ({ status }) => status);

  // Undefined until the tournament has arrived. Meanwhile the app bar shows the general title.
  const name = tournament?.name;
  useEffect(() => {
    // The view is logged once the name is known, not when the page opens. As the effect depends on
    // the name and not on the tournament object, a reload that brings a new object with the same
    // name logs nothing more.
    if (name === undefined) return;
    logAnalyticsEvent("tournaments_details_screen_view", {
      user_id: currentUserId(),
      place,
      tournament_id: String(tournamentId),
      tournament_name: name,
    });
  }, [name, place, tournamentId]);

  return (
    <View style={styles.page}>
      <MainAppBar
        title={name ?? translate("TOURNAMENTS.TITLE")}
        actions={
          <AppBarAccountArea kind={tournament?.tournamentType ?? "sport"} place="tournament" />
        }
      />
      <PageContent
        status={status}
        isEmpty={!tournament}
        skeleton={
          <SkeletonPage style={styles.skeleton}>
            <TournamentCardSkeleton />
          </SkeletonPage>
        }
        empty={{
          drawing: "magnifier",
          title: translate("TOURNAMENTS.GONE.TITLE"),
          text: translate("TOURNAMENTS.GONE.TEXT"),
          action: {
            text: translate("TOURNAMENTS.TITLE"),
            // Tries to go back to a list that is already open, and opens a new one only if that
            // gives a falsy result. This avoids stacking a second list over the first.
            onTap: () => returnToPage("TournamentsPage") || openPage("TournamentsPage", { place }),
          },
        }}
        errorTitle={translate("TOURNAMENTS.ERROR")}
        onRetry={page.load}
      >
        {tournament && <OpenTournament page={page} tournament={tournament} place={place} />}
      </PageContent>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, skeleton: { padding: 8 } });

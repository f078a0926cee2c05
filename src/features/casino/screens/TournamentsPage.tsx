/*
 * Shows the tournaments of sport or casino, with a filter bar above them and a switch between the
 * two where the site has a casino. The selected chapter lives in the shared navigation values, not
 * in the page: a tap writes the index there, and the page reads it back. While mounted, the page
 * keeps the controller watching; on leaving, it stops that and resets the filter.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { hasCasino } from "@/core/config/hasCasino";
import { translate } from "@/core/localization/translate";
import { type NavigationValue, navigationValues } from "@/core/navigation/navigationValues";
import type { PageProps } from "@/core/navigation/PageProps";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { AppBarBottomSegmentedControl } from "@/page_frame/app_bar/AppBarBottomSegmentedControl";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { CollapsingFrame } from "@/ui_kit/frames/CollapsingFrame";
import { TournamentFilterBar } from "../tournaments/components/TournamentFilterBar";
import { TournamentsView } from "../tournaments/components/TournamentsView";
import { TournamentsController } from "../tournaments/TournamentsController";

/**
 * The stored index points into this list, and the counts passed to the switch follow the same
 * order, so a change here must be made there too.
 */
const chapters = ["sport", "casino"] as const;

/** All tournaments: those of sport, and those of the casino where the site has one. */
export function TournamentsPage({ arguments: opened }: PageProps<"TournamentsPage">) {
  const { title = translate("TOURNAMENTS.TITLE"), place = "" } = opened ?? {};
  const controller = useController(TournamentsController);
  // Selects just the number of loaded tournaments, which the switch shows next to the title.
  const sport = useController(TournamentsController, ({ sport }) => sport.tournaments.length);
  const casino = useController(TournamentsController, ({ casino }) => casino.tournaments.length);
  const hasChapters = hasCasino();
  const { index = 0 } = useNotifier(navigationValues, (all) => all.read("tournamentsScreenIndex"));
  // Any index ends in a valid chapter. Index 1 gives "casino" on a site that has one and "sport"
  // on a site without; an index past the end, such as 5, finds nothing and gives "sport" as well.
  const chapter = (hasChapters && chapters[index]) || "sport";

  // biome-ignore lint/correctness/useExhaustiveDependencies: a visit is counted once.
  useEffect(() => {
    logAnalyticsEvent("tournaments_screen_view", { user_id: currentUserId(), place });
  }, []);
  useEffect(() => {
    // The cleanup first ends the watch and then resets the filter, so a filter lasts for one visit
    // and the next one starts with the defaults.
    const dispose = controller.watch();
    return () => {
      dispose();
      controller.resetFilter();
    };
  }, [controller]);

  // Sets no local state: the new value comes back through useNotifier above, so a value set from
  // elsewhere would switch the chapter in the same way. A missing index counts as 0, and an
  // unknown one is logged as an empty name.
  const select = (value: NavigationValue) => {
    const tab_name = chapters[value.index ?? 0] ?? "";
    logAnalyticsEvent("tournaments_tab_bar", { user_id: currentUserId(), tab_name });
    navigationValues.setValue("tournamentsScreenIndex", value);
  };
  return (
    <View style={styles.page}>
      <MainAppBar
        title={title}
        actions={<AppBarAccountArea kind={chapter} place="tournaments" />}
        bottom={
          hasChapters ? (
            <AppBarBottomSegmentedControl
              selectedIndex={chapters.indexOf(chapter)}
              titles={chapters.map((one) => translate(`TOURNAMENTS.CHAPTERS.${one.toUpperCase()}`))}
              counts={[sport, casino]}
              onChanged={select}
            />
          ) : undefined
        }
      />
      <CollapsingFrame top={<TournamentFilterBar />} pageKey={chapter}>
        <TournamentsView key={chapter} type={chapter} />
      </CollapsingFrame>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

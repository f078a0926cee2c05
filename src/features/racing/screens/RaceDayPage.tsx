/*
 * Shows one day's races, grouped by meeting if a region is given and by region otherwise. One
 * controller per racing type supplies both the known days and the list to show. Once the days are
 * loaded, the page asks the controller to look for its own day; the list's games are then
 * filtered, grouped and drawn. A tap on a race goes through `openRace`.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { popToRootOrPayment } from "@/core/navigation/closeDrawerAndPopToRoot";
import { openPage } from "@/core/navigation/openPage";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { useOpenSections } from "@/ui_kit/rows/useOpenSections";
import { AppText } from "@/ui_kit/text/AppText";
import { RaceRegion } from "../components/RaceRegion";
import { RacesContent } from "../components/RacesContent";
import { RaceTimes } from "../components/RaceTimes";
import { groupByMeeting, groupByRegion } from "../groupRaces";
import { RacingDayController } from "../RacingDayController";
import { racesOfDay } from "../racingTabs";

/**
 * Replaces the open race: otherwise the back button would lead through all races that the player has
 * looked at.
 */
function openRace(gameId: number) {
  // The pop has to come first: it should clear the old race, not the page opened next.
  popToRootOrPayment();
  openPage("GamePage", { gameId });
}

/** The races of one day, in one region or in all. A tap on a race replaces the open one. */
export function RaceDayPage({ arguments: place }: PageProps<"RaceDayPage">) {
  const { type, day, region } = place;
  const days = useController(RacingDayController, type);
  const list = useController(RacingDayController, (all) => all.listOn(day, region?.id), type);
  const areDaysKnown = useNotifier(days.days, ({ status }) => status === "loaded");
  // Waits until the days are loaded, then runs again whenever the day or region changes. `region`
  // is compared by identity, so a new object with the same id also triggers another look.
  useEffect(() => {
    if (areDaysKnown) days.lookFor(day, region?.id);
  }, [areDaysKnown, days, day, region]);
  const all = racesOfDay(
    useNotifier(list, ({ games }) => games),
    day,
  );
  // `RacesContent` below is told it's empty by what remains after both filters. A list that holds
  // only races of other days or regions therefore counts as empty, even though it has games.
  const races = region ? all.filter((race) => race.region.id === region.id) : all;
  // Used only when all regions are shown, but called in either case, because React needs the same
  // hooks in the same order at each render.
  const open = useOpenSections();
  const title = translate("RACING.REGIONS_GAMES_LIST.TITLE");
  // With a region, the title is a button that opens the same day without one, which lists all
  // regions. A meeting's key is the id of its first race, so when that race drops out, React
  // mounts the row anew and its local state is lost. Region rows are keyed by region id and
  // survive such changes.
  return (
    <View style={styles.page}>
      {region ? (
        <MainAppBar
          titleControl={
            <CustomTapArea
              label={`${region.name}, ${title}`}
              onTap={() => openPage("RaceDayPage", { type, day })}
              style={styles.title}
            >
              <AppText size="title" weight={600} numberOfLines={1} style={styles.name}>
                {region.name}
              </AppText>
              <AppIcon name="chevronDown" size={12} color="iconSecondary" />
            </CustomTapArea>
          }
        />
      ) : (
        <MainAppBar title={title} />
      )}
      <RacesContent list={list} isEmpty={races.length === 0}>
        <ScrollView contentContainerStyle={region && styles.meetings}>
          {region
            ? groupByMeeting(races).map((races) => (
                <RaceTimes key={races[0]?.id} list={list} races={races} onTap={openRace} />
              ))
            : groupByRegion(races).map((races) => (
                <RaceRegion
                  key={races[0]?.region.id}
                  isOneDay
                  {...{ list, races, open }}
                  onTap={openRace}
                />
              ))}
        </ScrollView>
      </RacesContent>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { flex: 1, height: "100%", flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flexShrink: 1 },
  meetings: { paddingTop: 16, gap: 8 },
});

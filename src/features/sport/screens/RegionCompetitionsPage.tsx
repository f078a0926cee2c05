/*
 * Shows the regions and competitions of one sport and marks where the player came from. The page's
 * arguments give the sport and the region; a page controller is started with both, and the page
 * draws what it publishes: a load status and the sport. `PageContent` gets the status, the
 * emptiness and the retry, and the list inside it gets the controller itself as its `menu`.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { isEsport } from "@/core/sport/catalog/esportSportIds";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { PageContent } from "@/ui_kit/states/PageContent";
import { noGames } from "../components/noGames";
import { RegionList } from "../components/RegionList";
import { RegionListSkeleton } from "../components/RegionListSkeleton";
import { RegionCompetitionsController } from "../regions/RegionCompetitionsController";

/** Lets the player switch to another competition of the same sport. */
export function RegionCompetitionsPage({ arguments: place }: PageProps<"RegionCompetitionsPage">) {
  const { sportId, regionId } = place;
  const competitions = usePageController(RegionCompetitionsController, (competitions) =>
    competitions.start(sportId, regionId),
  );
  const status = useNotifier(competitions, ({ status }) => status);
  // May be missing, which counts as empty. The check around `RegionList` is needed as well: JSX
  // children are evaluated before `PageContent` is rendered, so `sport.regionsList` would throw
  // without a sport.
  const sport = useNotifier(competitions, ({ sport }) => sport);
  return (
    <View style={styles.page}>
      <MainAppBar title={translate("COMPETITION.REGIONS_COMPETITIONS_LIST.APP_BAR.TITLE")} />
      <PageContent
        status={status}
        isEmpty={!sport}
        skeleton={<RegionListSkeleton />}
        empty={noGames(translate("COMPETITION.REGIONS_COMPETITIONS_LIST.EMPTY"))}
        errorTitle={translate("COMPETITION.REGIONS_COMPETITIONS_LIST.ERROR")}
        onRetry={() => competitions.refresh()}
      >
        {sport && (
          <RegionList
            menu={competitions}
            sport={sport}
            regions={sport.regionsList}
            isEsport={isEsport(sportId)}
            firstRegionId={regionId}
          />
        )}
      </PageContent>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

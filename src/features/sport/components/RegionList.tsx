import { FlashList } from "@shopify/flash-list";
import { memo, useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CmsMenuButtons } from "@/features/home/components/buttons/CmsMenuButtons";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { ListCell } from "@/ui_kit/lists/ListCell";
import { useKeptPlace } from "@/ui_kit/lists/useKeptPlace";
import { RotatingChevron } from "@/ui_kit/rows/RotatingChevron";
import { AppText } from "@/ui_kit/text/AppText";
import type { CountedCompetition, RegionCompetitionsEntry } from "../lists/CompetitionsData";
import { isOpen } from "../lists/Folding";
import type { SportListMode } from "../lists/liveRequests";
import {
  type PrematchSport,
  PrematchSportsController,
  regionKey,
} from "../lists/PrematchSportsController";
import { secondsAhead } from "../lists/PrematchTimeFilter";
import { CountedCompetitionRow } from "./CountedCompetitionRow";
import { sportTitle } from "./NavigationTabs";
import { RegionMark } from "./RegionMark";

interface Props {
  readonly mode: SportListMode;
  readonly sport: PrematchSport;
}

const editorsButtons = (
  <CmsMenuButtons placement="sport">
    <View style={{ height: 8 }} />
  </CmsMenuButtons>
);

/** The regions of a sport. Each opens to its competitions, each competition to its games. */
export function RegionList({ mode, sport }: Props) {
  const prematch = useController(PrematchSportsController, mode);
  const isFirst = useController(
    PrematchSportsController,
    ({ sports }) => sports[0]?.id === sport.id,
    mode,
  );
  // Where there are highlights, they have the buttons.
  const hasButtons =
    isFirst && mode === "sport" && !siteConfig().features.prematchHighlights.enabled;
  const place = useKeptPlace(`prematch_${mode}_${sport.id}`, sport.regions, idOf);

  const toggle = useCallback(
    (regionId: number) => {
      logAnalyticsEvent("dud_region_click", { sport_id: sport.id, region_id: regionId });
      prematch.toggleRegion(sport.id, regionId);
    },
    [prematch, sport.id],
  );
  const openCompetition = useCallback(
    (region: RegionCompetitionsEntry, competition: CountedCompetition) => {
      logAnalyticsEvent("dud_competition_click", {
        sport_id: sport.id,
        region_id: region.id,
        competition_id: competition.id,
      });
      openPage("CompetitionPage", {
        competitionId: competition.id,
        regionId: region.id,
        sportId: sport.id,
        sportName: sportTitle(sport),
        regionName: region.name,
        isEsport: mode === "eSport",
        startsWithin: secondsAhead(prematch.selectedFilter),
      });
    },
    [prematch, mode, sport],
  );
  const renderItem = useCallback(
    ({ item }: { readonly item: RegionCompetitionsEntry }) => (
      <RegionItem
        mode={mode}
        sportId={sport.id}
        region={item}
        onTap={toggle}
        onCompetitionTap={openCompetition}
      />
    ),
    [mode, sport.id, toggle, openCompetition],
  );
  return (
    <FlashList
      {...place}
      ListHeaderComponent={hasButtons ? editorsButtons : undefined}
      data={sport.regions}
      keyExtractor={idOf}
      renderItem={renderItem}
      CellRendererComponent={ListCell}
    />
  );
}

const idOf = ({ id }: RegionCompetitionsEntry) => String(id);

interface RegionProps {
  readonly mode: SportListMode;
  readonly sportId: number;
  readonly region: RegionCompetitionsEntry;
  readonly onTap: (regionId: number) => void;
  readonly onCompetitionTap: (
    region: RegionCompetitionsEntry,
    competition: CountedCompetition,
  ) => void;
}

const RegionItem = memo(function RegionItem(props: RegionProps) {
  const { mode, sportId, region, onTap, onCompetitionTap } = props;
  const { divider } = useAppTheme();
  const isRegionOpen = useController(
    PrematchSportsController,
    ({ openRegions }) => isOpen(openRegions, regionKey(sportId, region.id)),
    mode,
  );
  return (
    <View style={[styles.item, { borderColor: divider }]}>
      <CustomTapArea
        aria-expanded={isRegionOpen}
        onTap={() => onTap(region.id)}
        style={styles.region}
      >
        <RegionMark alias={region.alias} />
        <AppText weight={500} numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
          {region.name}
        </AppText>
        {!isRegionOpen && (
          <AppText
            testID="RegionList_CountOfMatchesInRegion"
            size="small"
            color="sectionHeaderText"
            maxFontSizeMultiplier={1.2}
          >
            {region.count}
          </AppText>
        )}
        <RotatingChevron isOpen={isRegionOpen} />
      </CustomTapArea>
      {/* A recycled row shows another region: that one doesn't open, it is open. */}
      <ExpandCollapse key={region.id} isOpen={isRegionOpen}>
        {region.competitions.map((competition) => (
          <CountedCompetitionRow
            key={competition.id}
            name={competition.name || translate("SPORT.PRE_MATCH.LEAGUE.ALL_COUNTRY")}
            count={competition.gamesCount}
            onTap={() => onCompetitionTap(region, competition)}
          />
        ))}
      </ExpandCollapse>
    </View>
  );
});

const styles = StyleSheet.create({
  item: { borderBottomWidth: 1 },
  region: { height: 48, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 16 },
  name: { flex: 1 },
});

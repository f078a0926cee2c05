/*
 * Lists a sport's regions as rows that unfold into competitions. Which regions are open is held by
 * the menu, not here: a tap goes to the menu, and each row listens to it for its own state. The
 * start position comes from the requested region or from the stored scroll position, and it also
 * decides which rows mount without delay. A tap on a competition is logged and then opens its
 * page.
 */
import { FlashList } from "@shopify/flash-list";
import { memo, type ReactElement, useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { useFabInset } from "@/ui_kit/frames/FabFrame";
import { DeferredMount } from "@/ui_kit/lists/DeferredMount";
import { ListCell } from "@/ui_kit/lists/ListCell";
import { useScrollRestoration } from "@/ui_kit/lists/useScrollRestoration";
import { FoldingRow } from "@/ui_kit/rows/FoldingRow";
import type { CountedCompetition, RegionCompetitionsEntry } from "../lists/CompetitionsData";
import { type Folding, isOpen, regionKey } from "../lists/Folding";
import { CountedCompetitionRow } from "./CountedCompetitionRow";
import { sportTitle } from "./NavigationTabs";
import { RegionMark } from "./RegionMark";

/** Holds which regions are expanded. */
interface RegionMenu extends ChangeNotifier {
  /**
   * One value covers several sports, so a region is looked up by the ids of both sport and region.
   */
  readonly openRegions: Folding;
  /**
   * Has to notify the listeners after the change, or the row stays as it was.
   */
  toggleRegion(sportId: number, regionId: number): void;
}

interface Props {
  readonly menu: RegionMenu;
  readonly sport: { readonly id: number; readonly name: string };
  /**
   * Shown in the order given. The ids must be unique, as they're the keys of the rows.
   */
  readonly regions: readonly RegionCompetitionsEntry[];
  readonly isEsport: boolean;
  /** Key for the scroll position, which is restored when a list of this name opens again. */
  readonly name?: string;
  /** Opens the list at this region instead of the stored scroll position. */
  readonly firstRegionId?: number;
  /**
   * Scrolls away with the rows.
   */
  readonly header?: ReactElement;
  /** Returns the name of the filter for start times. If missing, live games are included. */
  readonly readTime?: () => string;
}

/**
 * The regions of a sport. A tap on a region expands its competitions, a tap on a competition opens its
 * page.
 */
export function RegionList(props: Props) {
  const { menu, sport, regions, isEsport, name, firstRegionId, header, readTime } = props;
  const { divider: borderColor } = useAppTheme();
  const paddingBottom = useFabInset();
  const scrollRestoration = useScrollRestoration(name, regions, idOf);
  // The index is -1 without a requested region, or if the region isn't in the list. The stored
  // position is used then.
  const first = regions.findIndex(({ id }) => id === firstRegionId);
  const opensAt = first > 0 ? first : scrollRestoration.initialScrollIndex;
  // Without any position the list starts at the top. No row has to mount at once then, and the
  // first 12 are urgent.
  const start = opensAt ?? 0;
  // Rows before the restored position must mount at once: the list needs their heights, and expanded
  // regions are high.
  const rowsAtOnce = opensAt === undefined ? 0 : opensAt + 2;

  // The callbacks keep their identity between renders. Otherwise the memoized rows would all
  // render again with the list.
  const toggle = useCallback(
    (regionId: number) => {
      logAnalyticsEvent("dud_region_click", { sport_id: sport.id, region_id: regionId });
      menu.toggleRegion(sport.id, regionId);
    },
    [menu, sport.id],
  );
  // The time filter is read at the tap rather than at the render, so the page opens with the
  // current one. Without `readTime` it gets no time.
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
        isEsport,
        time: readTime?.(),
      });
    },
    [sport, isEsport, readTime],
  );
  // If the list opens at index 5, rows 0 to 6 mount at once and rows up to 16 are urgent. The
  // others first show an empty row with the same border, which keeps their place.
  const renderItem = useCallback(
    ({ item, index }: { readonly item: RegionCompetitionsEntry; readonly index: number }) => (
      <DeferredMount
        isFirst={index < rowsAtOnce}
        isUrgent={index < start + seenRegions}
        fallback={<View style={[styles.item, styles.room, { borderColor }]} />}
      >
        <RegionItem
          menu={menu}
          sportId={sport.id}
          region={item}
          onTap={toggle}
          onCompetitionTap={openCompetition}
        />
      </DeferredMount>
    ),
    [start, rowsAtOnce, borderColor, menu, sport.id, toggle, openCompetition],
  );
  // The requested region's index is spread after the restored props, so that it wins over the
  // stored position.
  return (
    <FlashList
      {...scrollRestoration}
      {...(first > 0 && { initialScrollIndex: first })}
      contentContainerStyle={{ paddingBottom }}
      ListHeaderComponent={header}
      data={regions}
      keyExtractor={idOf}
      renderItem={renderItem}
      CellRendererComponent={ListCell}
    />
  );
}

/** The number of regions visible on a phone. */
const seenRegions = 12;

const idOf = ({ id }: RegionCompetitionsEntry) => String(id);

interface RegionProps {
  readonly menu: RegionMenu;
  readonly sportId: number;
  readonly region: RegionCompetitionsEntry;
  readonly onTap: (regionId: number) => void;
  readonly onCompetitionTap: (
    region: RegionCompetitionsEntry,
    competition: CountedCompetition,
  ) => void;
}

/**
 * Memoized, and subscribed to the menu by itself: the list doesn't have to render again when a
 * region unfolds.
 */
const RegionItem = memo(function RegionItem(props: RegionProps) {
  const { menu, sportId, region, onTap, onCompetitionTap } = props;
  const { divider } = useAppTheme();
  // Selects only this row's own state, not the whole set of open regions.
  const isRegionOpen = useNotifier(menu, ({ openRegions }) =>
    isOpen(openRegions, regionKey(sportId, region.id)),
  );
  // A competition with an empty name gets the general title for the whole country.
  return (
    <View style={[styles.item, { borderColor: divider }]}>
      <FoldingRow
        title={region.name}
        mark={<RegionMark alias={region.alias} />}
        count={region.count}
        countTestID="RegionList_CountOfMatchesInRegion"
        isOpen={isRegionOpen}
        onToggled={() => onTap(region.id)}
      >
        {region.competitions.map((competition) => (
          <CountedCompetitionRow
            key={competition.id}
            competitionId={competition.id}
            name={competition.name || translate("SPORT.PRE_MATCH.LEAGUE.ALL_COUNTRY")}
            count={competition.gamesCount}
            onTap={() => onCompetitionTap(region, competition)}
          />
        ))}
      </FoldingRow>
    </View>
  );
});

/**
 * `room` is as high as a row of the skeleton, so the rows don't jump when one replaces the other.
 */
const styles = StyleSheet.create({
  item: { borderBottomWidth: 1 },
  room: { height: 49 },
});

/*
 * Lets the player tick flags for the sport lists in a draft, which reaches the shared filter
 * controller only through the button. The rows depend on the site's config, on the kind of list
 * that is visible and on whether there are insights. Opening the page also refreshes data that
 * some flags rely on. Closing it in another way drops the draft, since it lives in the page's
 * state.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { isDudInsightsEnabled } from "@/core/config/isDudInsightsEnabled";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { isDudBuilderEnabled } from "@/core/sport/dudBuilders";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomCheckBox } from "@/ui_kit/choices/CustomCheckBox";
import { FilterSheet } from "@/ui_kit/choices/FilterSheet";
import { InfoMark } from "@/ui_kit/rows/InfoMark";
import { AppText } from "@/ui_kit/text/AppText";
import { PartnerStreamsController } from "../event/video/PartnerStreamsController";
import { BoostedSelectionsController } from "../featured/BoostedSelectionsController";
import { DudInsightsController } from "../lists/DudInsightsController";
import { SportFilterController } from "../lists/SportFilterController";
import {
  hasActiveListFilter,
  isSameFilter,
  noFilter,
  type SportFilterState,
} from "../lists/SportFilterState";

/**
 * Derived from the filter's state, so a flag added there must also get an offer and a label below
 * before the code compiles.
 */
type Flag = keyof SportFilterState;

/** The filter for sport lists. It's only applied with the button. */
export function FilterSportPage({ close }: PageProps<"FilterSportPage">) {
  const controller = useController(SportFilterController);
  const flags = useOfferedFlags();
  // Starts as a copy of what is applied; later changes to the controller's filter don't overwrite
  // it. A flag that is set but not offered here keeps its value in the draft, and `apply` passes
  // it on.
  const [draft, setDraft] = useState(controller.filter);
  useFilterDataReload();
  const apply = () => {
    controller.apply(draft);
    close();
  };
  // Reset is offered only if the draft has a flag that matters for the visible list, but it clears
  // the whole draft, hidden flags included. The button compares by content, as each tick makes a
  // new object: ticking and unticking a flag leaves nothing to apply.
  return (
    <FilterSheet
      onClose={close}
      onReset={
        hasActiveListFilter(draft, controller.listKind) ? () => setDraft(noFilter) : undefined
      }
      applyText={translate("FILTER_SPORT.SHOW_BUTTON")}
      canApply={!isSameFilter(draft, controller.filter)}
      onApply={apply}
    >
      <View style={styles.rows}>
        {flags.map((flag) => (
          <FilterSportRow
            key={flag}
            flag={flag}
            isSelected={draft[flag]}
            onChanged={(isSelected) => setDraft({ ...draft, [flag]: isSelected })}
          />
        ))}
      </View>
    </FilterSheet>
  );
}

/** The flags that the site has, and that apply to the visible list. */
function useOfferedFlags(): readonly Flag[] {
  const isPrematch =
    useController(SportFilterController, ({ listKind }) => listKind) === "prematch";
  // Selects only whether there are any insights, since the row doesn't depend on which games have
  // them.
  const hasInsights = useController(
    DudInsightsController,
    ({ availableIds }) => availableIds.size > 0,
  );
  const { fastTv, boostedOdds, dudCloud, dudInsight } = siteConfig().features;
  // The order of the keys is the order of the rows. The bet builder is for prematch lists alone.
  // Insights need available data and the feature itself, and on live lists
  // `dudInsight.live.enabled` too.
  const offers: Readonly<Record<Flag, boolean>> = {
    hasVideo: true,
    hasFastTv: fastTv,
    isBoosted: boostedOdds,
    hasBetBuilder: isPrematch && isDudBuilderEnabled(),
    hasBetCloud: dudCloud,
    isWatched: hasInsights && isDudInsightsEnabled() && (isPrematch || dudInsight.live.enabled),
  };
  // `Object.keys` is typed as plain strings. The cast holds because `offers` is built right here
  // with exactly the flags as keys.
  return (Object.keys(offers) as Flag[]).filter((flag) => offers[flag]);
}

/**
 * Reloads boosts, since there is no push for them, and any data that failed to load: without them, the
 * filtered lists would be empty.
 */
function useFilterDataReload() {
  const boosts = useController(BoostedSelectionsController);
  const streams = useController(PartnerStreamsController);
  // The status is read when the effect runs and isn't a dependency. Otherwise a reload that fails
  // would change it back to "error" and start the next one, without end.
  useEffect(() => {
    boosts.refresh();
    if (streams.status === "error") streams.refresh();
  }, [boosts, streams]);
}

/**
 * Translation keys, not texts: each row translates its own while rendering, so the language isn't
 * fixed when the module loads.
 */
const labels: Readonly<Record<Flag, string>> = {
  hasVideo: "FILTER_SPORT.VIDEO_BROADCAST_CHECKBOX",
  hasFastTv: "FILTER_SPORT.FAST_TV",
  isBoosted: "FILTER_SPORT.BOOSTED_ODDS_CHECKBOX",
  hasBetBuilder: "FILTER_SPORT.DUD_BUILDER_CHECKBOX",
  hasBetCloud: "FILTER_SPORT.DUD_CLOUD",
  isWatched: "FILTER_SPORT.SPIREX_DUD_CHECKBOX",
};

/**
 * A row keeps no state of its own; the draft in the page decides whether it is ticked.
 */
interface RowProps {
  readonly flag: Flag;
  readonly isSelected: boolean;
  readonly onChanged: (isSelected: boolean) => void;
}

/**
 * The test id contains the translated label and the state, so it changes with the language and
 * with each tick. Only `hasBetCloud` has an explanation beside it.
 */
function FilterSportRow({ flag, isSelected, onChanged }: RowProps) {
  const { divider: borderColor } = useAppTheme();
  const label = translate(labels[flag]);
  return (
    <View
      testID={`FilterSportPage_FilterSportRowWidget_${label}_(isSelected=${isSelected})`}
      style={[styles.row, { borderColor }]}
    >
      <View style={styles.choice}>
        <CustomCheckBox
          isSelected={isSelected}
          onChanged={onChanged}
          label={
            <AppText weight={500} color={isSelected ? "accentText" : "textPrimary"}>
              {label}
            </AppText>
          }
        />
      </View>
      {flag === "hasBetCloud" && (
        <InfoMark
          about={label}
          title={translate("INFORMATION.DUD_CLOUD.TITLE")}
          text={translate("INFORMATION.DUD_CLOUD.SUB_TITLE")}
        />
      )}
    </View>
  );
}

/**
 * The rows' own padding of 16 keeps their content off the edges that the dividers reach.
 */
const styles = StyleSheet.create({
  // Cancels the sheet's padding, so that dividers reach both edges.
  rows: { marginHorizontal: -8, marginTop: -16 },
  row: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: 16,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
  },
  choice: { flex: 1 },
});

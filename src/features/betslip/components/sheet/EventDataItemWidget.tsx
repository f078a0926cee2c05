/*
 * Draws one picked outcome: the marks at the start, then the title with its price, the market, the
 * game and, for a broken outcome, the reason. The memoized row skips changes that touch nothing
 * but prices, while `SelectionOdds` inside it looks up the current selection on its own. The texts
 * are therefore left alone when a price moves. A skeleton stands in until there is something to
 * show.
 */
import { memo, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { hasSameValues } from "@/core/state/hasSameValues";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { SportIcon } from "@/ui_kit/pictures/SportIcon";
import { ShimmerGroup } from "@/ui_kit/states/ShimmerGroup";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { AppText } from "@/ui_kit/text/AppText";
import { lineLimit } from "@/ui_kit/text/lineLimit";
import type { BetslipSelection } from "../../BetslipSelection";
import { selectionGame, selectionMarket, selectionTitle } from "../selectionTexts";
import { OutcomeTitle } from "./OutcomeTitle";
import { SelectionOdds } from "./SelectionOdds";
import { isSameExceptPrices } from "./useCurrentSelection";

interface Props {
  readonly selection: BetslipSelection;
  /** Marks outcomes that can't be combined with the others. */
  readonly showsConflict?: boolean;
  /** Shown below the texts, such as the field for a counter offer. */
  readonly children?: ReactNode;
}

/**
 * With `hasSameLook` as the comparison, `selection` can hold an outdated price here. Whatever
 * shows a price in this row has to look up the current one, as `SelectionOdds` does.
 */
export const EventDataItemWidget = memo(function EventDataItemWidget(props: Props) {
  const { selection, showsConflict = false, children } = props;
  const { sportId, broken, isNonRunner, isLoaded, name } = selection;
  // Either flag is enough for the warning mark, but only if the parent also sets `showsConflict`.
  const { hasConflict, chainingNotAllowed } = selection;
  // A name is enough to draw the row even before loading is done, so the skeleton appears only if
  // both are missing. It also leaves out `children`, so a field passed in isn't mounted until
  // then.
  if (!isLoaded && !name) return <SelectionSkeleton />;
  const color = broken ? "disabledText" : "textSecondary";
  return (
    <View style={styles.row}>
      <View style={styles.marks}>
        {sportId !== undefined && <SportIcon sportId={sportId} />}
        {showsConflict && (hasConflict || chainingNotAllowed) && <ConflictMark of={selection} />}
      </View>
      <View style={styles.texts}>
        <View style={styles.title}>
          <OutcomeTitle
            title={selectionTitle(selection)}
            color={broken ? "disabledText" : "textPrimary"}
            testID="EventDataItemWidget_buildEventDetailsView_eventDetails.title"
          />
          <SelectionOdds selection={selection} />
        </View>
        <AppText
          size="small"
          color={color}
          numberOfLines={lineLimit()}
          testID="EventDataItemWidget_Text_eventDetails.marketName"
        >
          {selectionMarket(selection)}
        </AppText>
        <AppText
          size="small"
          color={color}
          numberOfLines={lineLimit()}
          testID="EventDataItemWidget_Text_eventDetails.eventSubTitle"
        >
          {selectionGame(selection)}
        </AppText>
        {broken && (
          <AppText size="small" color="errorText">
            {translate(
              isNonRunner ? "SPORT.GAME.MARKETS.NON_RUNNER.TITLE" : "COUPON.BROKEN_EVENT_TEXT",
            )}
          </AppText>
        )}
        {children}
      </View>
    </View>
  );
}, hasSameLook);

/**
 * Returning true skips the render. The selection is taken out of the props first, because a price
 * change that yields a new object would otherwise count as a difference. `showsConflict` and
 * `children` remain in the rest, so changes to them still get through.
 */
function hasSameLook({ selection, ...others }: Props, { selection: next, ...nextOthers }: Props) {
  return isSameExceptPrices(selection, next) && hasSameValues(others, nextOthers);
}

/**
 * A tap explains the mark in a toast made of the title and the game. `||` also replaces an empty
 * game text with the placeholder, which `??` would not. With a `hitSlop` of 12 on each side, the
 * icon of 20 reacts to touches on 44.
 */
function ConflictMark({ of: selection }: { readonly of: BetslipSelection }) {
  const title = translate("COUPON.OUTCOME_CONFLICT_ALERT_TITLE");
  const game = selectionGame(selection) || translate("COUPON.UNKNOWN_PLACEHOLDER");
  return (
    <CustomTapArea
      label={title}
      hitSlop={12}
      onTap={() => showToast(`${title} ${game}`, { type: "warning" })}
    >
      <AppIcon name="warning" size={20} color="errorIcon" />
    </CustomTapArea>
  );
}

/**
 * Shares `row`, `marks` and `texts` with the loaded row, so the columns stay in place when the
 * data arrives. The blocks have 56 - 2 * 4 = 48 of height for bars of 16 + 12 + 12 = 40, which
 * leaves a gap of 4 between neighbours.
 */
const SelectionSkeleton = () => (
  <ShimmerGroup style={styles.row}>
    <SkeletonBlock width={20} height={20} radius={10} style={styles.marks} />
    <View style={[styles.texts, styles.blocks]}>
      <SkeletonBlock width="50%" height={16} radius={4} />
      <SkeletonBlock width="35%" height={12} radius={4} />
      <SkeletonBlock width="75%" height={12} radius={4} />
    </View>
  </ShimmerGroup>
);

/**
 * The title line is at least 24 high, so a mark of 20 with 2 above it also has 2 below. Changing
 * one of these numbers means changing the others.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  // Centres the icons on the first line of text.
  marks: { width: 20, marginTop: 2, gap: 8 },
  texts: { flex: 1 },
  title: { minHeight: 24, flexDirection: "row", alignItems: "center", gap: 8 },
  blocks: { height: 56, justifyContent: "space-between", paddingVertical: 4 },
});

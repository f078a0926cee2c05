/*
 * Shows the current price of an outcome and compares it with the accepted one. If they differ, the
 * accepted price is struck through and an arrow and a colour give the direction. Outcomes without
 * a current price get a lock or the text for a starting price instead. The component looks up the
 * current selection itself, because the row around it doesn't render for price changes.
 */
import { StyleSheet, View } from "react-native";
import { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import { translate } from "@/core/localization/translate";
import { isBoostedSelection } from "@/core/sport/marketHelpers";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { BetslipController } from "../../BetslipController";
import { type BetslipSelection, selectionOdds } from "../../BetslipSelection";
import { useCurrentSelection } from "./useCurrentSelection";

interface Props {
  readonly selection: BetslipSelection;
}

/**
 * The price of a picked outcome. After a change, the accepted price stays beside the new one until the
 * player accepts that.
 */
export function SelectionOdds({ selection: passed }: Props) {
  // `passed` may be outdated, so everything below has to read from `selection`.
  const selection = useCurrentSelection(passed);
  const { eventType, price, broken } = selection;
  const { money } = useController(BetslipController);
  const boosts = useNotifier(money, ({ terms }) => terms.boostedByGame);
  const odds = useOddsFormatter();
  const leftToRight = useLeftToRight();
  // Can be missing even if a newer price exists: an outcome of type `startingPrice` with a new
  // price of 2 still shows only its text.
  const now = selectionOdds(selection);
  if (!now) {
    // A regular outcome has no price if it was already suspended when it was added.
    if (eventType === "regular") return <AppIcon name="lock" size={20} color="iconSecondary" />;
    return (
      <AppText size="price" weight={600} color={broken ? "disabledText" : "textPrimary"}>
        {translate("SPORT.DUD_TYPE.SP.TITLE")}
      </AppText>
    );
  }
  // An outcome that doesn't say whether it's live is looked up among the boosts as not live.
  const { eventId, gameId, isLive = false } = selection;
  const isBoosted = isBoostedSelection(boosts, eventId, gameId, isLive);
  // With 1.8 accepted, a current price of 2 gives 1, 1.5 gives -1 and 1.8 gives 0. Broken outcomes
  // and those without an accepted price also count as 0, which hides the struck-through price and
  // the arrow.
  const move = broken || !price ? 0 : now.cmp(price);
  // Used only if the price has moved. For a `move` of 0 the text below picks its own colour, so
  // the error colour doesn't appear then.
  const color = move > 0 ? "successText" : "errorText";
  return (
    <View style={styles.odds}>
      {/* The boost icon comes first in the row, so that all current prices align at the end. */}
      {isBoosted && <AppIcon name="boost" size={16} color="positiveIcon" />}
      {move !== 0 && price && (
        <>
          <AppText
            size="price"
            weight={600}
            color="textSecondary"
            maxFontSizeMultiplier={1.2}
            style={styles.former}
          >
            {leftToRight(odds.format(price.toNumber()))}
          </AppText>
          <Arrow isUp={move > 0} />
        </>
      )}
      <AppText
        size="price"
        weight={600}
        color={broken ? "disabledText" : move === 0 ? "textPrimary" : color}
        maxFontSizeMultiplier={1.2}
        testID="EventDataItemWidget_OddText"
      >
        {leftToRight(odds.format(now.toNumber()))}
      </AppText>
    </View>
  );
}

/**
 * A triangle made of borders around a view without size. The transparent sides of 5 each make it
 * 10 wide, and the coloured border makes it 7.5 high. A bottom border points up and a top border
 * points down. The coloured side has to come after `styles.arrow` in the list.
 */
function Arrow({ isUp }: { readonly isUp: boolean }) {
  const colors = useAppTheme();
  return (
    <View
      testID={isUp ? "SelectionOdds_up" : "SelectionOdds_down"}
      style={[
        styles.arrow,
        isUp
          ? { borderBottomWidth: 7.5, borderBottomColor: colors.successText }
          : { borderTopWidth: 7.5, borderTopColor: colors.errorText },
      ]}
    />
  );
}

/**
 * The margin of `former` adds to the row's gap, so the old price stands 4 + 4 = 8 from the arrow
 * and the new price only 4.
 */
const styles = StyleSheet.create({
  odds: { flexDirection: "row", alignItems: "center", gap: 4 },
  former: { textDecorationLine: "line-through", marginEnd: 4 },
  arrow: {
    width: 0,
    height: 0,
    borderStartWidth: 5,
    borderEndWidth: 5,
    borderColor: "transparent",
  },
});

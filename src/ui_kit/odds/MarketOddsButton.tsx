/*
 * Draws one cell of a market's row of prices, with the outcome's name and line on top and the
 * price, or a lock, below. Being blocked takes precedence and leaves a lone lock; being locked
 * keeps the name and any selection outline but replaces the price. Both disable the tap area and
 * change its label. Otherwise a tap passes eventId to onTap, and PriceArrow marks price changes in
 * a corner without taking up room in the layout.
 */
import { memo } from "react";
import { StyleSheet, Text, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { pickedState } from "@/core/platform/pickedState";
import { textStyle } from "@/core/theme/typography";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppIcon } from "../pictures/AppIcon";
import { createTextStyles } from "../text/createTextStyles";
import { useLeftToRight } from "../text/useLeftToRight";
import { CrossedOutOdds } from "./CrossedOutOdds";
import type { OddsButtonProps } from "./OddsButtonProps";
import { PriceArrow } from "./PriceArrow";
import { SelectionOutline } from "./SelectionOutline";
import { spokenPrice } from "./spokenPrice";

interface Props extends OddsButtonProps {
  /**
   * The market's line, "(2.5)", which tells outcomes of the same name apart. Never truncated, unlike the
   * name.
   */
  readonly line?: string;
  /** The outcome can't be combined with those in the betslip: only a lock is shown. */
  readonly isBlocked?: boolean;
  /** Whether it's the last price of its row: all others have a divider after them. */
  readonly isLast?: boolean;
}

/** A price in a market: the outcome above its price. */
export const MarketOddsButton = memo(function MarketOddsButton(props: Props) {
  const { eventId, name = "", price, move = 0, selection = "unselected", onTap } = props;
  const { isLocked = false, isBoosted = false, formerPrice, isBlocked, isLast, line } = props;
  const colors = useAppTheme();
  const texts = textStyles();
  const leftToRight = useLeftToRight();
  // One element serves both cases: alone in a blocked cell, or in the price's place in a locked
  // one.
  const lock = <AppIcon name="lock" size={20} color="iconSecondary" />;
  // Name "Over" and line "(2.5)" give "Over (2.5)". The label needs both, since "Over" alone could
  // stand for several outcomes of the market.
  const fullName = line === undefined ? name : `${name} ${line}`;
  const boosted = isBoosted ? `${fullName} ${spokenPrice(props)}` : undefined;
  // The locked text wins over the boosted one, so the label never announces a price that the cell
  // doesn't show. For a plain, open price it stays undefined.
  const label = isLocked || isBlocked ? translate("ODDS.LOCKED", { name: fullName }) : boosted;
  const nameStyle = [texts.name, { color: colors.textSecondary }];
  const priceText = (
    <Text
      numberOfLines={1}
      maxFontSizeMultiplier={1.2}
      style={[texts.price, { color: colors.textPrimary }]}
    >
      {leftToRight(price)}
    </Text>
  );
  // The order of the checks matters: a cell that is both blocked and locked shows just the lock,
  // without name or outline. PriceArrow is unmounted in either state, so an arrow that was showing
  // is dropped and a new one depends on the move at the time of unlocking.
  return (
    <CustomTapArea
      label={label}
      {...pickedState(selection === "selected")}
      aria-busy={selection === "loading" || undefined}
      isEnabled={!isLocked && !isBlocked}
      onPressIn={props.onPressIn}
      onTap={onTap && (() => onTap(eventId))}
      style={[styles.cell, !isLast && styles.divided, { borderColor: colors.divider }]}
    >
      {isBlocked ? (
        lock
      ) : (
        <>
          {selection !== "unselected" && (
            <SelectionOutline isLoading={selection === "loading"} radius={0} />
          )}
          <View style={styles.names}>
            <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={nameStyle}>
              {name}
            </Text>
            {line !== undefined && (
              <Text maxFontSizeMultiplier={1.2} style={[nameStyle, styles.whole]}>
                {leftToRight(line)}
              </Text>
            )}
          </View>
          {isLocked && <View style={styles.line}>{lock}</View>}
          {!isLocked && !isBoosted && priceText}
          {!isLocked && isBoosted && (
            <View style={[styles.line, styles.boosted]}>
              {priceText}
              {formerPrice !== undefined && <CrossedOutOdds price={formerPrice} />}
              <AppIcon name="boost" size={16} color="positiveIcon" />
            </View>
          )}
          {!isLocked && <PriceArrow eventId={eventId} price={price} move={move} isLarge />}
        </>
      )}
    </CustomTapArea>
  );
});

/**
 * Only the name may shrink. The line has the same style, but styles.whole comes after it and sets
 * flexShrink back to 0.
 */
const textStyles = createTextStyles(() => ({
  name: { ...textStyle("small"), flexShrink: 1 },
  price: textStyle("price", 600),
}));

/**
 * The lock and the boosted price share a row height of 24, so switching between these two doesn't
 * move the name above. The divider is an end border, which puts it on the left in right-to-left
 * layouts.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, height: 56, alignItems: "center", justifyContent: "center" },
  divided: { borderEndWidth: 1 },
  names: { maxWidth: "100%", flexDirection: "row", gap: 4, paddingHorizontal: 4 },
  whole: { flexShrink: 0 },
  line: { height: 24, flexDirection: "row", alignItems: "center", gap: 6 },
  // If there isn't room for everything, the arrow wraps and is hidden, so that the price is never
  // truncated.
  boosted: { maxWidth: "100%", flexWrap: "wrap", justifyContent: "center", overflow: "hidden" },
});

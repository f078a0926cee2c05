/*
 * Draws one cell in a row of prices and chooses its content by state: blocked shows a lock alone,
 * locked shows the name above a lock, and otherwise the name stands above the price, with the
 * extras of a boost if there is one. `PickedGround` and `PriceArrow` add the selection and the
 * latest move of the price. The cell holds no state of its own and is memoized, so it renders
 * again when a prop or something it reads through a hook changes.
 */
import { memo } from "react";
import { StyleSheet, Text, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { textStyle } from "@/core/theme/typography";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "./AppIcon";
import { CrossedOutOdds } from "./CrossedOutOdds";
import { CustomTapArea } from "./CustomTapArea";
import type { OddsButtonProps } from "./OddsButtonProps";
import { PickedGround } from "./PickedGround";
import { PriceArrow } from "./PriceArrow";
import { useLeftToRight } from "./useLeftToRight";

interface Props extends OddsButtonProps {
  /** It can't be combined with what is already picked: only the lock is shown. */
  readonly isBlocked?: boolean;
  /** Between two prices of a row stands a line. */
  readonly isLast?: boolean;
}

/** A price in a market: the outcome above its price. */
export const MarketOddsButton = memo(function MarketOddsButton(props: Props) {
  // `onTap` gets the `eventId`, so a parent can hand the same function to many cells; a new
  // function at each render would defeat `memo`.
  const { eventId, name = "", price, move = 0, selection = "unselected", onTap } = props;
  const { isLocked = false, isBoosted = false, formerPrice, isBlocked, isLast } = props;
  const colors = useAppTheme();
  const leftToRight = useLeftToRight();
  const lock = <AppIcon name="lock" size={20} color="iconSecondary" />;
  const priceText = (
    <Text
      numberOfLines={1}
      maxFontSizeMultiplier={1.2}
      style={[styles.price, { color: colors.textPrimary }]}
    >
      {leftToRight(price)}
    </Text>
  );
  // Blocked goes before locked. `PickedGround` comes first among the children because later ones
  // are painted over it. While the price is locked, the arrow is unmounted and forgets an earlier
  // move.
  return (
    <CustomTapArea
      label={isLocked || isBlocked ? translate("ODDS.LOCKED", { name }) : undefined}
      aria-selected={selection === "selected"}
      aria-busy={selection === "loading" || undefined}
      isEnabled={!isLocked && !isBlocked}
      onTap={onTap && (() => onTap(eventId))}
      style={[styles.cell, !isLast && styles.divided, { borderColor: colors.divider }]}
    >
      {isBlocked ? (
        lock
      ) : (
        <>
          <PickedGround selection={selection} radius={0} />
          <Text
            numberOfLines={1}
            maxFontSizeMultiplier={1.2}
            style={[styles.name, { color: colors.textSecondary }]}
          >
            {name}
          </Text>
          {isLocked && <View style={styles.line}>{lock}</View>}
          {!isLocked && !isBoosted && priceText}
          {!isLocked && isBoosted && (
            <View style={styles.line}>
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
 * The height is fixed, so a change of state doesn't move the rows below; the texts therefore grow
 * by 1.2 at most.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, height: 56, alignItems: "center", justifyContent: "center" },
  divided: { borderEndWidth: 1 },
  name: { ...textStyle("small"), paddingHorizontal: 4 },
  line: { height: 24, flexDirection: "row", alignItems: "center", gap: 6 },
  price: textStyle("price", 600),
});

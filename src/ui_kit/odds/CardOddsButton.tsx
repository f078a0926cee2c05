/*
 * Draws a tappable price for a game card or a banner. Depending on the props it holds a lock, a
 * plain price, or a boosted price with the crossed-out former one and a boost icon. A name, if
 * given, stands before the price, and a tap hands eventId back to onTap. Colours and height come
 * from one of two themed style sets, while layout and fonts are shared by both.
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
import { createThemeStyles } from "../text/createThemeStyles";
import { useLeftToRight } from "../text/useLeftToRight";
import { CrossedOutOdds } from "./CrossedOutOdds";
import type { OddsButtonProps } from "./OddsButtonProps";
import { PriceArrow } from "./PriceArrow";
import { SelectionOutline } from "./SelectionOutline";
import { spokenPrice } from "./spokenPrice";

interface Props extends OddsButtonProps {
  /** Uses colours that are readable on a picture. */
  readonly isOnBanner?: boolean;
}

/** A price on a game card: the outcome at the start, the price at the end. */
export const CardOddsButton = memo(function CardOddsButton(props: Props) {
  const { eventId, name, owner, price, move = 0, selection = "unselected", onTap } = props;
  const { isLocked = false, isBoosted = false, formerPrice, isOnBanner = false } = props;
  const colors = useAppTheme();
  const texts = textStyles();
  const leftToRight = useLeftToRight();
  const ground = isOnBanner ? onBanner(colors) : onCard(colors);
  // The auto margin takes up the free space before the price and so pushes it to the end of the
  // row. Without a name this is false, which adds no style, and a lone price stays centred by the
  // button's justifyContent.
  const place = name !== undefined && styles.atEnd;
  // Stays undefined for a plain price without an owner. Otherwise owner "Reds", name "1" and price
  // "1.85" give "Reds 1 1.85"; filter(Boolean) drops missing or empty parts, so they leave no
  // stray spaces.
  const spoken =
    owner || isBoosted ? [owner, name, spokenPrice(props)].filter(Boolean).join(" ") : undefined;
  // For a boosted price, the enclosing View gets the end margin instead: this text then stands in
  // a column above the former price and only needs the tighter vertical margin.
  const priceText = (
    <Text
      testID="EventCoefficientView_OddText"
      numberOfLines={1}
      maxFontSizeMultiplier={1.2}
      style={[texts.price, isBoosted ? styles.overFormer : place, ground.price]}
    >
      {leftToRight(price)}
    </Text>
  );
  // Locking unmounts everything but the lock, including PriceArrow with its state. After
  // unlocking, the arrow starts afresh from the current move: 1 or -1 shows it again, 0 doesn't.
  return (
    <CustomTapArea
      label={isLocked ? translate("ODDS.LOCKED", { name: owner ?? name ?? "" }) : spoken}
      {...pickedState(selection === "selected")}
      aria-busy={selection === "loading" || undefined}
      testID={`${isOnBanner ? "BannerOddsView_buildCoef_" : ""}EventCoefficientView_(eventLock=${isLocked})`}
      isEnabled={!isLocked}
      hitSlop={isOnBanner ? bannerSlop : 2}
      onPressIn={props.onPressIn}
      onTap={onTap && (() => onTap(eventId))}
      style={[styles.button, ground.button]}
    >
      {isLocked ? (
        <AppIcon name="lock" size={20} color="iconSecondary" />
      ) : (
        <>
          {selection !== "unselected" && (
            <SelectionOutline isLoading={selection === "loading"} radius={4} />
          )}
          {name !== undefined && (
            <Text
              testID={`EventCoefficientView_buildEventName_${name}`}
              numberOfLines={1}
              maxFontSizeMultiplier={1.2}
              style={[texts.name, ground.name]}
            >
              {name}
            </Text>
          )}
          {price !== "" && !isBoosted && priceText}
          {price !== "" && isBoosted && (
            <View style={[styles.boosted, place]}>
              <View style={styles.prices}>
                {priceText}
                {formerPrice !== undefined && (
                  <CrossedOutOdds
                    price={formerPrice}
                    color={isOnBanner ? "bannerOddsText" : undefined}
                  />
                )}
              </View>
              <AppIcon name="boost" size={16} color="positiveIcon" />
            </View>
          )}
          <PriceArrow eventId={eventId} price={price} move={move} />
        </>
      )}
    </CustomTapArea>
  );
});

/** Buttons on banners are only 32 high: a larger touch target makes up for it. */
const bannerSlop = { top: 6, bottom: 6, left: 2, right: 2 };

const onCard = createThemeStyles((colors) => ({
  button: { backgroundColor: colors.gameCardOddsFill },
  name: { color: colors.gameCardSecondaryText },
  price: { color: colors.gameCardText },
}));

/**
 * The height replaces the 40 of styles.button because ground.button comes later in the style
 * array. With bannerSlop, the touch target is 6 + 32 + 6 = 44 high, the same as 2 + 40 + 2 on a
 * card.
 */
const onBanner = createThemeStyles((colors) => ({
  button: { backgroundColor: colors.bannerOddsFill, height: 32 },
  name: { color: colors.bannerOddsText },
  price: { color: colors.bannerOddsText },
}));

const textStyles = createTextStyles(() => ({
  name: { ...textStyle("small", 600), flexShrink: 1 },
  // If there's no room, the name is truncated, never the price.
  price: { ...textStyle("body", 600), flexShrink: 0 },
}));

const styles = StyleSheet.create({
  button: {
    flex: 1,
    height: 40,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
  },
  atEnd: { marginStart: "auto" },
  boosted: { flexShrink: 0, flexDirection: "row", alignItems: "center", gap: 4 },
  prices: { alignItems: "flex-end" },
  // Lets the new price and the crossed-out one below it fit into the button on banners.
  overFormer: { marginVertical: -2 },
});

/*
 * Draws the explanation of one lit part as a card laid over the page, with an arrow towards that
 * part. The card first renders invisibly with a height of 0, reports its real height through
 * `onLayout`, and then renders again where placeCard puts a card of that height. Sideways the card
 * stays put and only the arrow moves. Ratings and the closing tap go to the parent through
 * callbacks, and the thumbs given so far come back as props.
 */
import { useState } from "react";
import { Animated, StyleSheet, useWindowDimensions, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { useMotion } from "@/ui_kit/motion/useMotion";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import type { Thumb } from "../OnboardingController";
import type { LitTarget, OnboardingTargetId } from "../onboardingTargets";
import { placeCard } from "../tourGeometry";

/** The text keys of each target. */
export const targetTexts: Readonly<Record<OnboardingTargetId, string>> = {
  user: "USER_ONBOARDING.PROFILE",
  balance: "USER_ONBOARDING.DEPOSIT",
  recommendedGames: "USER_ONBOARDING.TOP.REC-MATCHES",
};

interface Props {
  readonly target: LitTarget;
  /**
   * A thumb in this list is drawn as pressed and can't be tapped again.
   */
  readonly thumbs: readonly Thumb[];
  readonly onOk: () => void;
  readonly onThumb: (thumb: Thumb) => void;
}

const margin = 8;
/**
 * The arrow's path is drawn for exactly this size, and the styles move it out of the card by its
 * height, so a new size needs a new path too.
 */
const arrow = { width: 12, height: 6 };
const move = { duration: 500 };

/** Explains the tapped part of the page, above or below it, with an arrow that points there. */
export function OnboardingTooltipCard({ target, thumbs, onOk, onThumb }: Props) {
  const { dialogFill: backgroundColor } = useAppTheme();
  const screen = useWindowDimensions();
  // This is measured again on each layout, so the position follows when another target's text
  // makes the card taller or shorter.
  const [height, setHeight] = useState(0);
  // With a height of 0, a target at 600 that is 100 high on an 800-point screen gets its card
  // below, at 720. Once a height of 200 is known, that no longer fits, and the card goes above, to
  // 380.
  const { top, isBelow } = placeCard(target.place, height, screen);
  const { left, width } = target.place;
  // The arrow's position is measured from the card's middle, which is the same in right-to-left
  // languages.
  const max = screen.width / 2 - margin - 16;
  // The distance between the target's middle and the screen's, limited so that the arrow can't
  // slide off the card. On a 390-point screen the limit is 171: a target at 100 that is 200 wide
  // gives 5, while one at 4 that is 20 wide would give -181 and gets -171.
  const aside = Math.min(max, Math.max(-max, left + width / 2 - screen.width / 2));
  const way = useMotion(top, move);
  const arrowWay = useMotion(aside, move);
  const text = targetTexts[target.id];
  return (
    <Animated.View
      role="dialog"
      aria-label={translate(`${text}.TITLE`)}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      // Invisible until its height has been measured, since its position depends on that.
      style={[styles.place, height === 0 && styles.unplaced, { transform: [{ translateY: way }] }]}
    >
      <View style={[styles.card, { backgroundColor }]}>
        <AppText size="title" weight={600} role="heading">
          {translate(`${text}.TITLE`)}
        </AppText>
        <AppText weight={500} color="textSecondary">
          {translate(`${text}.SUBTITLE`)}
        </AppText>
        <View style={styles.row}>
          <AppText size="small" color="textSecondary" style={styles.question}>
            {translate("USER_ONBOARDING.HELPED.QUESTION")}
          </AppText>
          <ThumbButton thumb="up" isPressed={thumbs.includes("up")} onTap={onThumb} />
          <ThumbButton thumb="down" isPressed={thumbs.includes("down")} onTap={onThumb} />
          <CustomTapArea onTap={onOk} style={styles.button}>
            <AppText size="title" weight={600} color="accentLink">
              {translate("USER_ONBOARDING.BUTTON.OK")}
            </AppText>
          </CustomTapArea>
        </View>
      </View>
      <Animated.View
        style={[
          styles.arrow,
          isBelow ? styles.up : styles.down,
          { transform: [{ translateX: arrowWay }, { rotate: isBelow ? "0deg" : "180deg" }] },
        ]}
      >
        <Svg {...arrow}>
          <Path d="M0 6 6 0l6 6z" fill={backgroundColor} />
        </Svg>
      </Animated.View>
    </Animated.View>
  );
}

interface ThumbProps {
  readonly thumb: Thumb;
  readonly isPressed: boolean;
  readonly onTap: (thumb: Thumb) => void;
}

/**
 * Both thumbs share one icon, which is turned upside down for "down".
 */
const ThumbButton = ({ thumb, isPressed, onTap }: ThumbProps) => (
  <CustomTapArea
    label={translate(`USER_ONBOARDING.HELPED.${thumb === "up" ? "YES" : "NO"}`)}
    aria-pressed={isPressed}
    isEnabled={!isPressed}
    onTap={() => onTap(thumb)}
    style={[styles.button, thumb === "down" && styles.turned]}
  >
    <AppIcon name="like" size={20} color={isPressed ? "accentIcon" : "iconSecondary"} />
  </CustomTapArea>
);

/**
 * `place` stays at the top because `translateY` carries the card's whole vertical position.
 */
const styles = StyleSheet.create({
  place: { position: "absolute", top: 0, start: margin, end: margin },
  unplaced: { opacity: 0 },
  card: { gap: 4, padding: 16, paddingBottom: 8, borderRadius: 14 },
  row: { flexDirection: "row", alignItems: "center" },
  question: { flex: 1 },
  button: { minWidth: 44, height: 44, alignItems: "center", justifyContent: "center" },
  turned: { transform: [{ rotate: "180deg" }] },
  arrow: { position: "absolute", alignSelf: "center", ...arrow },
  up: { top: -arrow.height },
  down: { bottom: -arrow.height },
});

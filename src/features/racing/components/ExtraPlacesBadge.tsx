/*
 * Draws a plus sign in a small filled circle, with a translated label that says what the sign
 * means.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";

/** A badge for races in which each-way bets pay for more places than usual. */
export function ExtraPlacesBadge() {
  const { badgeIndigoFill: backgroundColor } = useAppTheme();
  // The badge is no stop of its own for screen readers: `EachWayLine` is one accessible element
  // around it.
  return (
    <View
      accessible={false}
      role="img"
      aria-label={translate("RACING.UPCOMING_RACES.EXTRA_PLACES.TITLE")}
      style={[styles.badge, { backgroundColor }]}
    >
      <AppIcon name="plus" size={12} color="onBadge" />
    </View>
  );
}

/**
 * A radius of half the width makes the square a circle.
 */
const styles = StyleSheet.create({
  badge: { width: 16, height: 16, alignItems: "center", justifyContent: "center", borderRadius: 8 },
});

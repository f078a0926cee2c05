/*
 * Draws a colored strip with the product's title at the start and a large, faint drawing at the
 * end. Fill and title come from a table by product, while the drawing comes from the brand's
 * values.
 */
import { StyleSheet, View } from "react-native";
import { bonusValues } from "@/core/brand/bonusValues";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly product: "sport" | "casino";
}

/**
 * `as const` keeps the fills as literal names, which can then index the theme's colors.
 */
const looks = {
  sport: { fill: "badgeBlueFill", title: "DEPOSIT_BONUS.SPORTSBOOK" },
  casino: { fill: "badgeIndigoFill", title: "DEPOSIT_BONUS.CASINO" },
} as const;

/** The strip above a bonus that names its product. */
export function DepositBonusBanner({ product }: Props) {
  const colors = useAppTheme();
  const { fill, title } = looks[product];
  return (
    <View style={[styles.strip, { backgroundColor: colors[fill] }]}>
      <AppText size="small" weight={600} color="onBadge" numberOfLines={1} style={styles.title}>
        {translate(title)}
      </AppText>
      <View style={styles.drawing}>
        <AppIcon name={bonusValues.bannerDrawings[product]} size={88} color="onBadge" />
      </View>
    </View>
  );
}

/**
 * The drawing is 88 high in a strip of 40, so `overflow` cuts off 24 above and below it, and the
 * negative margin moves 12 more past the end.
 */
const styles = StyleSheet.create({
  strip: {
    height: 40,
    flexDirection: "row",
    alignItems: "center",
    paddingStart: 8,
    overflow: "hidden",
  },
  title: { flex: 1 },
  // Larger than the strip, which shows a part of it.
  drawing: { marginEnd: -12, opacity: 0.35 },
});

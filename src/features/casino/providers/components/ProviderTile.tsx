/*
 * Draws one provider as a bordered tile with its logo and badges. Whether it's picked is up to the
 * parent, which hears of taps through `onTap`. A picked tile gets another border colour, which
 * fades in, and a tint over its background. The label for the tap area joins the title and the
 * badge texts.
 */
import { Animated, StyleSheet, View } from "react-native";
import { pickedState } from "@/core/platform/pickedState";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { colorFade, useFadingColor } from "@/ui_kit/motion/useFadingColor";
import { badgeText, GameBadgeRow } from "@/ui_kit/odds/GameBadgeRow";
import type { CasinoProvider } from "../CasinoProvider";
import { CasinoProviderPreview } from "./CasinoProviderPreview";

interface Props {
  readonly provider: CasinoProvider;
  readonly isPicked: boolean;
  readonly onTap: () => void;
}

/** A game provider that the player can select, to see its games. */
export function ProviderTile({ provider, isPicked, onTap }: Props) {
  const colors = useAppTheme();
  // Unpicked, the border has the colour of the tile's background and can't be seen. It keeps its
  // width, so the content doesn't move when the tile is picked.
  const borderColor = useFadingColor(colors[isPicked ? "selectedCardBorder" : "surfaceVariant"]);
  // Decides on the badge row and the space below the logo together: one without the other would
  // push the logo off centre.
  const hasBadges = provider.badges.length > 0;
  return (
    <CustomTapArea
      label={[provider.title, ...provider.badges.map(badgeText)].join(", ")}
      {...pickedState(isPicked)}
      onTap={onTap}
      testID={`CasinoProvidersPage_CasinoProviderPreview_${provider.title}`}
    >
      <Animated.View
        style={[styles.tile, colorFade, { borderColor, backgroundColor: colors.surfaceVariant }]}
      >
        {isPicked && <View style={[styles.tint, { backgroundColor: colors.accentTintFill }]} />}
        {hasBadges && (
          <View style={styles.badges}>
            <GameBadgeRow badges={provider.badges} size="provider" />
          </View>
        )}
        <View style={styles.preview}>
          <CasinoProviderPreview provider={provider} />
        </View>
        {hasBadges && <View style={styles.balance} />}
      </Animated.View>
    </CustomTapArea>
  );
}

/**
 * The tint fills the whole tile and comes first among its children, so the badges and logo are
 * drawn over it. `overflow` cuts it to the rounded corners.
 */
const styles = StyleSheet.create({
  tile: {
    height: 64,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 6,
    borderWidth: 2,
    borderRadius: 5,
    overflow: "hidden",
  },
  preview: { width: "100%", alignItems: "center" },
  tint: StyleSheet.absoluteFill,
  badges: { alignSelf: "flex-start", marginStart: -4, paddingVertical: 2 },
  // Empty space below the logo, as high as the badges above it, so that the logo is centred. Shrinks if
  // a long name needs the room.
  balance: { height: 20, flexShrink: 1 },
});

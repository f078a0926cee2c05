import { Animated, StyleSheet, View } from "react-native";
import { pickedState } from "@/core/platform/pickedState";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { colorFade, useFadingColor } from "@/ui_kit/motion/useFadingColor";
import { GameBadgeRow } from "@/ui_kit/odds/GameBadgeRow";
import type { CasinoProvider } from "../CasinoProvider";
import { CasinoProviderPreview } from "./CasinoProviderPreview";

interface Props {
  readonly provider: CasinoProvider;
  readonly isPicked: boolean;
  readonly onTap: () => void;
}

/** A provider to pick. */
export function ProviderTile({ provider, isPicked, onTap }: Props) {
  const colors = useAppTheme();
  const borderColor = useFadingColor(colors[isPicked ? "selectedCardBorder" : "surfaceVariant"]);
  return (
    <CustomTapArea
      label={provider.title}
      {...pickedState(isPicked)}
      onTap={onTap}
      testID={`CasinoProvidersPage_CasinoProviderPreview_${provider.title}`}
    >
      <Animated.View
        style={[styles.tile, colorFade, { borderColor, backgroundColor: colors.surfaceVariant }]}
      >
        {isPicked && <View style={[styles.tint, { backgroundColor: colors.accentTintFill }]} />}
        <View style={styles.preview}>
          <CasinoProviderPreview provider={provider} />
        </View>
        {provider.badges.length > 0 && (
          <View style={styles.badges}>
            <GameBadgeRow badges={provider.badges} size="provider" />
          </View>
        )}
      </Animated.View>
    </CustomTapArea>
  );
}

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
  badges: { position: "absolute", top: 2, start: 2 },
});

import { Image } from "expo-image";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";

interface Props {
  readonly game: Pick<CasinoGame, "image" | "fallbackImage">;
}

/** The picture of a casino game, or the next best where that doesn't load. */
export function CasinoGamePicture({ game: { image, fallbackImage } }: Props) {
  const colors = useAppTheme();
  const sources = [image, fallbackImage ?? ""].filter(Boolean);
  const [failed, setFailed] = useState<readonly string[]>([]);
  const source = sources.find((source) => !failed.includes(source));
  return (
    <View style={[styles.ground, { backgroundColor: colors.gameCardPlaceholderFill }]}>
      {source === undefined ? (
        <AppIcon name="casino" size={40} color="mutedBorder" />
      ) : (
        <Image
          source={source}
          recyclingKey={source}
          contentFit="cover"
          aria-hidden
          onError={() => setFailed((former) => [...former, source])}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
});

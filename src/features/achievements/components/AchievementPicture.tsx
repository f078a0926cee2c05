/*
 * Shows an achievement's picture in a square of the given size, and falls back to a medal on a
 * disc if the address is empty or has failed to load.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { CoverPicture } from "@/ui_kit/pictures/CoverPicture";
import { useFailedPictures } from "@/ui_kit/pictures/useFailedPictures";

interface Props {
  readonly source: string;
  readonly size: number;
}

/** The locked or unlocked picture from the site, or an icon where there is none. */
export function AchievementPicture({ source, size }: Props) {
  const { surfaceVariant: backgroundColor } = useAppTheme();
  const { failed, addFailed } = useFailedPictures();
  // Failures are kept by address, so a different `source`, such as the unlocked picture after the
  // locked one, still gets its own attempt.
  if (source !== "" && !failed.includes(source)) {
    return (
      <View style={{ width: size, height: size }}>
        <CoverPicture source={source} fit="contain" onError={() => addFailed(source)} />
      </View>
    );
  }
  // At size 80 the disc measures 72 and the medal 32. The outer box keeps the full 80, so the
  // layout doesn't move when a picture fails.
  const disc = 0.9 * size;
  return (
    <View style={[styles.place, { width: size, height: size }]}>
      <View
        style={[styles.place, { width: disc, height: disc, borderRadius: disc, backgroundColor }]}
      >
        <AppIcon name="medal" size={0.4 * size} color="mutedBorder" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: "center", justifyContent: "center" },
});

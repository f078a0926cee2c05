import { StyleSheet, View } from "react-native";
import { useIsInForeground } from "@/core/platform/useIsInForeground";
import { WindowOverlay } from "@/core/platform/WindowOverlay";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { BrandLogo } from "@/ui_kit/pictures/BrandLogo";

/**
 * Covers everything while the app is in the background, so that the phone's app switcher shows no
 * balance.
 */
export function PrivacyCover() {
  const { pageBackground: backgroundColor } = useAppTheme();
  if (useIsInForeground()) return null;
  return (
    <WindowOverlay>
      <View style={[styles.cover, { backgroundColor }]}>
        <BrandLogo size={40} />
      </View>
    </WindowOverlay>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
});

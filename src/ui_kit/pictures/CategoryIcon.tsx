import { Image } from "expo-image";
import { StyleSheet } from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon, type IconName } from "./AppIcon";
import { useFailedPictures } from "./useFailedPictures";

interface Props {
  /** URL of the icon that the casino's editors chose. */
  readonly source?: string;
  /** Used if there is no URL, or if it fails to load. */
  readonly fallback?: IconName;
  readonly color: ColorRole;
}

/** The icon before the name of a group of casino games. */
export function CategoryIcon({ source, fallback, color }: Props) {
  const colors = useAppTheme();
  const { failed, addFailed } = useFailedPictures();
  if (source && !failed.includes(source)) {
    return (
      <Image
        source={source}
        tintColor={colors[color]}
        contentFit="contain"
        onError={() => addFailed(source)}
        style={styles.icon}
      />
    );
  }
  return fallback ? <AppIcon name={fallback} size={18} color={color} /> : null;
}

const styles = StyleSheet.create({ icon: { width: 18, height: 18 } });

/*
 * Draws each icon of iconDrawings twice, usual and active, with its name below. The names are read
 * from the drawings, so a new icon turns up here without a change.
 */
import { StyleSheet, View } from "react-native";
import { iconDrawings } from "@/ui_kit/icons/iconDrawings";
import { AppIcon, type IconName } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";
import { GallerySection } from "./GallerySection";

/**
 * Object.keys gives plain strings; the cast holds as long as IconName covers the keys of
 * iconDrawings.
 */
const names = Object.keys(iconDrawings) as IconName[];

export function IconsGallery() {
  return (
    <GallerySection title="Icons: usual, active">
      <View style={styles.icons}>
        {names.map((name) => (
          <View key={name} style={styles.icon}>
            <View style={styles.pair}>
              <AppIcon name={name} size={20} />
              <AppIcon name={name} size={20} color="accentIcon" isActive />
            </View>
            <AppText size="micro" color="textSecondary" numberOfLines={1}>
              {name}
            </AppText>
          </View>
        ))}
      </View>
    </GallerySection>
  );
}

/**
 * Five cells of 20 % fill a line exactly. That is why only rowGap is set: a gap between columns
 * would push the fifth cell to the next line.
 */
const styles = StyleSheet.create({
  icons: { flexDirection: "row", flexWrap: "wrap", rowGap: 8 },
  icon: { width: "20%", alignItems: "center", gap: 4 },
  pair: { flexDirection: "row", gap: 8 },
});

/*
 * Lays out sample badges in three rows: counters first, then two rows of game badges by kind. It
 * has no state and reacts to nothing.
 */
import { StyleSheet, View } from "react-native";
import type { CmsBadge } from "@/core/content/CmsBadge";
import { CustomBadge } from "../messages/CustomBadge";
import { GameBadgeRow } from "../odds/GameBadgeRow";
import { GallerySection } from "./GallerySection";

/**
 * Builds a badge from its kind alone; only the last one in the gallery passes a title of its own.
 */
const badge = (kind: CmsBadge["kind"], title = ""): CmsBadge => ({ kind, title });

/**
 * The counts 3, 42 and 120 cover one, two and three digits, since the width of the text is what
 * strains a round badge.
 */
export function BadgesGallery() {
  return (
    <GallerySection title="Badges">
      <View style={styles.row}>
        <CustomBadge count={3} isSmall />
        <CustomBadge count={120} isSmall />
        <CustomBadge count={3} />
        <CustomBadge count={42} />
        <CustomBadge count={120} />
      </View>
      <View style={styles.row}>
        <GameBadgeRow
          size="slot"
          badges={[
            badge("badgeNew"),
            badge("badgeExclusive"),
            badge("badgeJackpot"),
            badge("badgePromo"),
          ]}
        />
      </View>
      <View style={styles.row}>
        <GameBadgeRow
          size="slot"
          badges={[
            badge("badgeTop"),
            badge("badgeVpn"),
            badge("badgeTournament"),
            badge("badgeFree", "FREE SPINS"),
          ]}
        />
      </View>
    </GallerySection>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 4, paddingHorizontal: 8 },
});

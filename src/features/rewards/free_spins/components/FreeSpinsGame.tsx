import { StyleSheet, View } from "react-native";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { TileSelection } from "@/features/casino/catalog/TileSelection";
import { CasinoGamePicture } from "@/features/casino/components/CasinoGamePicture";
import { CasinoGameTile } from "@/features/casino/components/CasinoGameTile";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { BonusesController } from "../../BonusesController";
import type { FreeSpinBonus } from "../FreeSpinBonus";

interface Props {
  readonly spins: FreeSpinBonus;
  /** For analytics: where the game is shown. */
  readonly place: "free_spin_card" | "free_spin_page";
}

const noGame = { image: "" };

/**
 * The game that the spins are for; an empty frame until it's known. A tap offers to play it, but only
 * with spins to play: without them, it would cost the player's own money.
 */
export function FreeSpinsGame({ spins, place }: Props) {
  const game = useController(BonusesController, ({ freeSpins }) => freeSpins.findGame(spins));
  const isOffered = useController(TileSelection, ({ gameId }) => gameId === game?.id);
  if (!game || spins.acceptance !== "active" || spins.isOver) {
    return (
      <View style={styles.picture}>
        <CasinoGamePicture game={game ?? noGame} />
      </View>
    );
  }
  return (
    <>
      <CasinoGameTile isBare game={game} place={place} isSmall={place === "free_spin_card"} />
      {!isOffered && <PlayMark />}
    </>
  );
}

function PlayMark() {
  const { sheetBarrier: backgroundColor } = useAppTheme();
  return (
    <View style={styles.mark}>
      <View style={[styles.disc, { backgroundColor }]} />
      {/* In browsers, only a positioned view is painted above the disc. */}
      <View>
        <AppIcon name="play" size={16} color="onImage" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Lets taps through to the card behind, which opens the details.
  picture: { flex: 1, borderRadius: 5, overflow: "hidden", pointerEvents: "none" },
  mark: {
    position: "absolute",
    end: 6,
    bottom: 6,
    width: 28,
    height: 28,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "none",
  },
  disc: { ...StyleSheet.absoluteFill, borderRadius: 14, opacity: 0.7 },
});

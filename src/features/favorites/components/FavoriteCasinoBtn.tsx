/*
 * Draws a round star button whose icon, color, picked state and test id all follow one boolean
 * from `FavoritesController`. A tap hands the toggle to `requireLogin` as a callback, together
 * with `source`, so the button itself never changes the star directly.
 */
import { StyleSheet, View } from "react-native";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { translate } from "@/core/localization/translate";
import { requireLogin } from "@/core/navigation/requireLogin";
import { pickedState } from "@/core/platform/pickedState";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { FavoritesController } from "../FavoritesController";

interface Props {
  readonly game: CasinoGame;
  /** Where the game is shown, for the statistics. */
  readonly source: string;
  readonly isSmall?: boolean;
}

/** The star of a casino game, on its picture. Guests are asked to log in first. */
export function FavoriteCasinoBtn({ game, source, isSmall = false }: Props) {
  const colors = useAppTheme();
  const favorites = useController(FavoritesController);
  const isFavorite = useController(FavoritesController, (all) => all.isCasinoFavourite(game.id));
  // The disc measures 20 or 28. The `hitSlop` of 8 on each side widens the area for taps to 36 or
  // 44.
  const size = isSmall ? 20 : 28;
  return (
    <CustomTapArea
      label={translate("FAVORITES.STAR")}
      {...pickedState(isFavorite)}
      hitSlop={8}
      onTap={() => requireLogin(() => favorites.toggleCasinoFavourite(game), source)}
      testID={`FavoriteCasinoBtn_${isFavorite ? "iconsColorYellow" : "iconsColorWhite"}`}
      style={[styles.disc, { width: size, height: size }]}
    >
      <View style={[styles.ground, { backgroundColor: colors.sheetBarrier }]} />
      <View>
        <AppIcon
          name={isFavorite ? "starFilled" : "star"}
          size={isSmall ? 12 : 16}
          color={isFavorite ? "starOnImage" : "onImage"}
        />
      </View>
    </CustomTapArea>
  );
}

/**
 * `ground` is a layer of its own so that its opacity doesn't fade the star. Its radius of 14 is
 * half of 28 and more than half of 20, so both sizes are round.
 */
const styles = StyleSheet.create({
  disc: { alignItems: "center", justifyContent: "center" },
  ground: { ...StyleSheet.absoluteFill, borderRadius: 14, opacity: 0.7 },
});

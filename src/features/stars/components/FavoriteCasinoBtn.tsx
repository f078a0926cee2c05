import { StyleSheet } from "react-native";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { translate } from "@/core/localization/translate";
import { requireLogin } from "@/core/navigation/requireLogin";
import { pickedState } from "@/core/platform/pickedState";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { taps } from "@/ui_kit/buttons/taps";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { FavoritesController } from "../FavoritesController";

interface Props {
  readonly game: CasinoGame;
  /** Where the game is shown, for analytics. */
  readonly source: string;
  readonly isSmall?: boolean;
}

/** 70 % as the last two digits of a colour: the picture shows through. */
const discOpacity = "B3";

/** The star of a casino game, on its picture. Guests are asked to log in first. */
export function FavoriteCasinoBtn({ game, source, isSmall = false }: Props) {
  const colors = useAppTheme();
  const favorites = useController(FavoritesController);
  const isFavorite = useController(FavoritesController, (all) => all.isCasinoFavourite(game.id));
  return (
    <CustomTapArea
      label={translate("FAVORITES.STAR")}
      {...pickedState(isFavorite)}
      hitSlop={8}
      // As for games of sport: see `FavoriteSportBtn`.
      allowsRapidTaps={source !== "favorites"}
      onTap={() =>
        taps.isGhostTap || requireLogin(() => favorites.toggleCasinoFavourite(game), source)
      }
      testID={`FavoriteCasinoBtn_${isFavorite ? "iconsColorYellow" : "iconsColorWhite"}`}
      style={[
        styles.disc,
        isSmall && styles.small,
        { backgroundColor: `${colors.sheetBarrier}${discOpacity}` },
      ]}
    >
      <AppIcon
        name={isFavorite ? "starFilled" : "star"}
        size={isSmall ? 12 : 16}
        color={isFavorite ? "starOnImage" : "onImage"}
      />
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: "center",
    justifyContent: "center",
  },
  small: { width: 20, height: 20 },
});

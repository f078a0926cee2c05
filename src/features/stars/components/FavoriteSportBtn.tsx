import { translate } from "@/core/localization/translate";
import { requireLogin } from "@/core/navigation/requireLogin";
import { pickedState } from "@/core/platform/pickedState";
import { useController } from "@/core/state/useController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { taps } from "@/ui_kit/buttons/taps";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { canHaveStar, type StarredGame } from "../canHaveStar";
import { FavoritesController } from "../FavoritesController";

interface Props {
  readonly game: StarredGame;
  /** Where the game is shown, for analytics. */
  readonly source: string;
  /** Makes it as large and as clear as the other icons of an app bar. */
  readonly isInAppBar?: boolean;
}

/** The star of a game that can have one. Guests are asked to log in first. */
export function FavoriteSportBtn({ game, source, isInAppBar = false }: Props) {
  const favorites = useController(FavoritesController);
  const isFavorite = useController(FavoritesController, (all) => all.isSportFavourite(game.id));
  if (!canHaveStar(game)) return null;
  return (
    <CustomTapArea
      label={translate("FAVORITES.STAR")}
      {...pickedState(isFavorite)}
      hitSlop={12}
      // In the favourites, the next game moves up under the finger: a double tap would take its star, too.
      allowsRapidTaps={source !== "favorite"}
      onTap={() =>
        taps.isGhostTap || requireLogin(() => favorites.toggleSportFavourite(game.id), source)
      }
      testID={`FavoriteSportBtn_${isFavorite ? "iconsColorYellow" : "iconsSecondary"}`}
    >
      <AppIcon
        name={isFavorite ? "starFilled" : "star"}
        size={isInAppBar ? 24 : 20}
        color={isFavorite ? "highlightYellow" : isInAppBar ? "iconPrimary" : "iconSecondary"}
      />
    </CustomTapArea>
  );
}

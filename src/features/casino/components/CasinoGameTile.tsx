import { memo, useContext } from "react";
import { StyleSheet, View } from "react-native";
import type { CasinoDudLimit, CasinoGame } from "@/core/content/CasinoGame";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { compactAmount } from "@/core/formats/compactAmount";
import { currentCurrency } from "@/core/session/currentCurrency";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FavoriteCasinoBtn } from "@/features/stars/components/FavoriteCasinoBtn";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { GameBadgeRow } from "@/ui_kit/odds/GameBadgeRow";
import { AppText } from "@/ui_kit/text/AppText";
import { HighlightedText } from "@/ui_kit/text/HighlightedText";
import { SearchedText } from "@/ui_kit/text/SearchedText";
import { TileSelection } from "../catalog/TileSelection";
import { CasinoGamePicture } from "./CasinoGamePicture";
import { PlayOverlay } from "./PlayOverlay";

interface Props {
  readonly game: CasinoGame;
  /** The list's name in analytics. */
  readonly place: string;
  /** For tiles in rows of four: leaves out badges and bet limits, which have no room there. */
  readonly isSmall?: boolean;
  /** Shows only the picture, for places that have the name beside it. */
  readonly isBare?: boolean;
  /** Must be memoised: the tile is. */
  readonly onTap?: (game: CasinoGame) => void;
}

/** A casino game. The first tap offers to play it. */
export const CasinoGameTile = memo(function CasinoGameTile(props: Props) {
  const { game, place, isSmall, isBare, onTap } = props;
  const selection = useController(TileSelection);
  const isSelected = useController(TileSelection, ({ gameId }) => gameId === game.id);
  const query = useContext(SearchedText);
  return (
    <View style={styles.tile} testID={`CasinoGameItem_${game.id}_cat_${game.extraCategoryId}`}>
      <CustomTapArea
        // A bare picture has no text for screen readers.
        label={isBare ? game.name : undefined}
        onTap={() => {
          onTap?.(game);
          selection.selectTileForOverlay(game.id);
        }}
        style={styles.tile}
      >
        <View style={styles.picture} testID={`CasinoGameItem_${game.name}`}>
          <CasinoGamePicture game={game} isBlurred={isSelected} />
          {game.badges.length > 0 && !isSmall && !isBare && (
            <View style={styles.badges}>
              <GameBadgeRow badges={game.badges} size="slot" />
            </View>
          )}
        </View>
        {!isBare && (
          <View style={[styles.caption, isSmall && styles.smallCaption]}>
            <HighlightedText
              text={game.name}
              query={query}
              size={isSmall ? "micro" : "caption"}
              weight={500}
              numberOfLines={2}
              maxFontSizeMultiplier={1.1}
              style={[styles.name, isSmall && styles.smallName]}
            />
            {game.dudLimits.length > 0 && !isSmall && <DudLimit limits={game.dudLimits} />}
          </View>
        )}
      </CustomTapArea>
      {!isBare && (
        <View style={isSmall ? styles.smallStar : styles.star}>
          <FavoriteCasinoBtn game={game} source={place} isSmall={isSmall} />
        </View>
      )}
      {isSelected && (
        <View style={[styles.overlay, (isSmall || isBare) && styles.wholeTile]}>
          <PlayOverlay game={game} place={place} isSmall={isSmall} />
        </View>
      )}
    </View>
  );
});

/** The bet limits in the player's currency, or else in one that the game has. */
function DudLimit({ limits }: { readonly limits: readonly CasinoDudLimit[] }) {
  const own = useController(UserSessionController, () => currentCurrency());
  const limit = limits.find(({ currency }) => currency === own) ?? limits[0]!;
  const max = limit.max > 0 ? `-${compactAmount(limit.max)}` : "+";
  return (
    <AppText size="caption" color="textSecondary" maxFontSizeMultiplier={1.1}>
      {appendCurrencySymbol(`${compactAmount(limit.min)}${max}`, {
        numericOnly: false,
        currency: limit.currency,
      })}
    </AppText>
  );
}

const styles = StyleSheet.create({
  tile: { flex: 1 },
  picture: { flex: 1, borderRadius: 5, overflow: "hidden" },
  overlay: { ...StyleSheet.absoluteFill, bottom: 32, borderRadius: 5, overflow: "hidden" },
  // Extends the play buttons over the whole tile: a small tile's picture is too low for both, and a bare
  // tile has no name below.
  wholeTile: { bottom: 0 },
  star: { position: "absolute", top: 6, end: 6 },
  smallStar: { position: "absolute", top: 3, end: 3 },
  // Leaves space for the star.
  badges: { position: "absolute", top: 4, start: 4, end: 36 },
  caption: {
    height: 32,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 8,
  },
  smallCaption: { alignItems: "flex-start", paddingTop: 4, paddingHorizontal: 2 },
  name: { flex: 1, lineHeight: 14 },
  smallName: { fontSize: 11 },
});

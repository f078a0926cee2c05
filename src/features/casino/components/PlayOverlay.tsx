/*
 * Covers a game's picture with a shade and up to two buttons, one for real money and one for the
 * demo. A button needs both the game's own mode and a switch outside the game: the build settings
 * for real money, the site's configuration for the demo. A tap starts the game and then closes the
 * overlay through the shared `TileSelection`, since the overlay keeps no open state of its own.
 */
import { StyleSheet, View } from "react-native";
import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";
import { TileSelection } from "../catalog/TileSelection";
import { playForFun, playForReal } from "../game/playCasinoGame";

interface Props {
  readonly game: CasinoGame;
  /** The list's name in analytics. */
  readonly place: string;
  readonly isSmall?: boolean;
}

/** The buttons to play a game, over its picture. */
export function PlayOverlay({ game, place, isSmall = false }: Props) {
  const colors = useAppTheme();
  const selection = useController(TileSelection);
  // A game may come without `modes`; both flags are then undefined, and nothing but the shade is
  // drawn.
  const { realMode, funMode } = game.modes ?? {};
  const close = () => selection.selectTileForOverlay("");
  return (
    <View style={[styles.overlay, isSmall && styles.small]}>
      <View style={[styles.shade, { backgroundColor: colors.sheetBarrier }]} />
      {realMode && buildSettings.realMoneyGamingEnabled && (
        <PlayButton
          text={translate("CASINO.CASINO_GAME_ITEM.PLAY_BUTTON")}
          fill="positive"
          color="onPositive"
          isSmall={isSmall}
          onTap={() => {
            // The overlay stays open if `playForReal` reports that it didn't start the game, so
            // the player can still choose the other button. The demo below closes it without
            // looking at a result.
            if (playForReal(game, place)) close();
          }}
        />
      )}
      {funMode && siteConfig().casino.demo && (
        <PlayButton
          text={translate("CASINO.CASINO_GAME_ITEM.DEMO_BUTTON")}
          fill="greyButtonFill"
          color="greyButtonText"
          isSmall={isSmall}
          onTap={() => {
            playForFun(game, place);
            close();
          }}
        />
      )}
    </View>
  );
}

interface ButtonProps {
  readonly text: string;
  readonly fill: ColorRole;
  readonly color: ColorRole;
  readonly isSmall: boolean;
  readonly onTap: () => void;
}

/**
 * `fill` and `color` are roles of the theme, not colours: `fill` is resolved here, `color` by
 * `AppText`. The height is fixed, which is why the text is held to one line and may grow with the
 * system's font size by a tenth at most.
 */
function PlayButton({ text, fill, color, isSmall, onTap }: ButtonProps) {
  const colors = useAppTheme();
  return (
    <CustomTapArea label={text} onTap={onTap} hitSlop={2}>
      <View
        style={[styles.button, isSmall && styles.smallButton, { backgroundColor: colors[fill] }]}
      >
        <AppText
          size={isSmall ? "caption" : "title"}
          weight={600}
          color={color}
          numberOfLines={1}
          maxFontSizeMultiplier={1.1}
        >
          {text}
        </AppText>
      </View>
    </CustomTapArea>
  );
}

/**
 * The shade is a view of its own, so its opacity of 0.6 doesn't fade the buttons, and it comes
 * first, so they are drawn over it. Two small buttons take 32 + 4 + 32 = 68 in height, which has
 * to stay below the `minHeight` of 76 in gridMeasures.ts.
 */
const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, justifyContent: "center", gap: 4, paddingHorizontal: 24 },
  small: { paddingHorizontal: 4 },
  shade: { ...StyleSheet.absoluteFill, opacity: 0.6 },
  button: { height: 40, alignItems: "center", justifyContent: "center", borderRadius: 5 },
  smallButton: { height: 32 },
});

/*
 * Draws one win as a card: the game's picture above the amount and the player's name. A tap
 * doesn't open the game directly but hands the opening to requireLogin as a callback. The exported
 * sizes are also used by the carousel and its skeleton, so a change here changes their layout as
 * well.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { openCasinoGame } from "@/core/navigation/openCasinoGame";
import { requireLogin } from "@/core/navigation/requireLogin";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { isDrawing } from "@/ui_kit/pictures/SmartImageWidget";
import { AppText } from "@/ui_kit/text/AppText";
import { CasinoGamePicture } from "../../components/CasinoGamePicture";
import type { CasinoWin } from "../CasinoWin";

export const pictureSize = { width: 112, height: 80 };

/** Height of a card with picture, amount and winner. */
export const winHeight = 124;

interface Props {
  readonly win: CasinoWin;
}

/** A player's win. A tap opens the game. */
export const LastWinsCard = memo(function LastWinsCard({ win }: Props) {
  // A win may come without a picture; the default lets the code below spread it and read `image`
  // without a check.
  const { gameId, gameName, playerUserName, picture = { image: "" } } = win;
  const play = () =>
    openCasinoGame({
      gameId,
      title: gameName,
      mode: "real",
      cover: { ...picture, providerTitle: "" },
      isOfCasino: true,
    });
  const amount = formatWin(win);
  return (
    <CustomTapArea
      label={[amount, playerUserName, gameName].join(", ")}
      onTap={() => requireLogin(play, "casino_LastWinsCard")}
    >
      <View
        style={styles.picture}
        testID={`LastWinsCard_${isDrawing(picture.image) ? "SvgPicture.network" : "CachedNetworkImage"}`}
      >
        <CasinoGamePicture game={picture} />
      </View>
      <View style={styles.words}>
        <AppText weight={600} numberOfLines={1} maxFontSizeMultiplier={1.2}>
          {amount}
        </AppText>
        <AppText size="caption" color="textSecondary" numberOfLines={1} maxFontSizeMultiplier={1.2}>
          {playerUserName}
        </AppText>
      </View>
    </CustomTapArea>
  );
});

/** Formats a win in the currency in which it was won, even if the player has another. */
function formatWin({ winAmount, currencyId }: CasinoWin): string {
  // Whole amounts are shown without decimals. For 12.5 the value is undefined, which leaves the
  // number of decimals to formatAmount.
  const decimals = winAmount.isInteger() ? 0 : undefined;
  // An empty currencyId counts as none, and the amount is then returned without a symbol.
  const currency = currencyId || undefined;
  const amount = formatAmount(winAmount, { isGrouped: true, truncate: false, decimals, currency });
  return currency ? appendCurrencySymbol(amount, { currency }) : amount;
}

/**
 * Of the 124 in `winHeight`, the picture takes 80 and the padding 4, which leaves 40 for both
 * lines of text. Larger text or padding needs a larger `winHeight`.
 */
const styles = StyleSheet.create({
  picture: { ...pictureSize, borderRadius: 5, overflow: "hidden" },
  words: { paddingTop: 4, paddingHorizontal: 4 },
});

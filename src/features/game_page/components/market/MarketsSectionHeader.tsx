/*
 * Draws the title row that folds and unfolds the markets section. The open state lives in
 * `GameMarkets`: a tap asks it to toggle, and the chevron and `aria-expanded` follow the value
 * read back from it.
 */
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import type { GameMarkets } from "@/features/sport/event/GameMarkets";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { RotatingChevron } from "@/ui_kit/rows/RotatingChevron";
import { AppText } from "@/ui_kit/text/AppText";

export function MarketsSectionHeader({ markets }: { readonly markets: GameMarkets }) {
  const isOpen = useNotifier(markets, ({ marketsSectionVisible }) => marketsSectionVisible);
  return (
    <CustomTapArea
      aria-expanded={isOpen}
      onTap={() => markets.toggleMarketsSection()}
      hitSlop={{ top: 4, bottom: 4 }}
      style={styles.row}
    >
      <AppText weight={500} color="textSecondary" maxFontSizeMultiplier={1.2}>
        {translate("GAME_VIEW.MARKETS.HEADER")}
      </AppText>
      <RotatingChevron isOpen={isOpen} />
    </CustomTapArea>
  );
}

/**
 * The height of 36 and the `hitSlop` of 4 above and below add up to a tap area of 44.
 */
const styles = StyleSheet.create({
  row: {
    height: 36,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: 16,
  },
});

import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import { translate } from "@/core/localization/translate";
import { SportIcon } from "@/features/sport/components/SportIcon";
import { AppText } from "@/ui_kit/AppText";
import { CrossedOutOdds } from "@/ui_kit/CrossedOutOdds";
import { type BetslipSelection, selectionOdds } from "../../BetslipSelection";
import { selectionGame, selectionMarket, selectionTitle } from "../selectionTexts";

interface Props {
  readonly selection: BetslipSelection;
}

/** A picked outcome: what it is, of which game, and at what price. */
export const EventDataItemWidget = memo(function EventDataItemWidget({ selection }: Props) {
  const { sportId, broken } = selection;
  const color = broken ? "disabledText" : "textSecondary";
  return (
    <View style={styles.row}>
      <View style={styles.icon}>{sportId !== undefined && <SportIcon sportId={sportId} />}</View>
      <View style={styles.texts}>
        <AppText weight={600} color={broken ? "disabledText" : "textPrimary"} numberOfLines={1}>
          {selectionTitle(selection)}
        </AppText>
        <AppText size="small" color={color} numberOfLines={1}>
          {selectionMarket(selection)}
        </AppText>
        <AppText size="small" color={color} numberOfLines={1}>
          {selectionGame(selection)}
        </AppText>
        {broken && (
          <AppText size="small" color="errorText">
            {translate("COUPON.BROKEN_EVENT_TEXT")}
          </AppText>
        )}
      </View>
      <Odds selection={selection} />
    </View>
  );
});

function Odds({ selection }: Props) {
  const odds = useOddsFormatter();
  const now = selectionOdds(selection);
  const { price } = selection;
  const hasChanged = price && now && !now.eq(price);
  return (
    <View style={styles.odds}>
      {hasChanged && <CrossedOutOdds price={odds.format(price.toNumber())} />}
      <AppText size="price" weight={600}>
        {now ? odds.format(now.toNumber()) : translate("SPORT.DUD_TYPE.SP.TITLE")}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  icon: { width: 20 },
  texts: { flex: 1 },
  odds: { flexDirection: "row", alignItems: "center", gap: 8, height: 24 },
});

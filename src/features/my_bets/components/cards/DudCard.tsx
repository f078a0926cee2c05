import { StyleSheet, View } from "react-native";
import { dudStatusLabel } from "@/core/bets/dudStatuses";
import { dudTypeLabel } from "@/core/bets/dudTypeLabel";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { formatAmount } from "@/core/formats/formatAmount";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/AppText";
import { MoneyLine } from "@/ui_kit/MoneyLine";
import { useDud } from "../useDud";

interface Props {
  readonly dudId: number;
}

/** One placed bet of the list. */
export function DudCard({ dudId }: Props) {
  const { surface } = useAppTheme();
  const bet = useDud(dudId);
  if (!bet) return null;
  return (
    <View style={[styles.card, { backgroundColor: surface }]}>
      <AppText weight={600}>{dudTypeLabel(bet)}</AppText>
      <AppText size="small" color="textSecondary">
        {formatEpochSeconds(bet.dateTime, "fullSlash")} ID {bet.id}
      </AppText>
      <AppText size="small" weight={600}>
        {dudStatusLabel(bet.status)}
      </AppText>
      <MoneyLine
        label={translate("COUPON.DUD_CARD.DUD")}
        amount={appendCurrencySymbol(formatAmount(bet.amount))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 8, marginTop: 8, padding: 8, gap: 4, borderRadius: 5 },
});

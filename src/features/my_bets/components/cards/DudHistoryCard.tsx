import { StyleSheet, View } from "react-native";
import type { DudRecord } from "@/core/bets/DudRecord";
import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";
import { DudCardHeader } from "./DudCardHeader";
import { DudEvent } from "./DudEvent";
import { DudInfo } from "./DudInfo";
import { DudOdds } from "./DudOdds";
import { listDudAmounts } from "./listDudAmounts";

interface Props {
  readonly bet: DudRecord;
  /** Shows all selections, where there are several. */
  readonly onTap?: () => void;
}

/** A placed bet in short: its selection, or how many there are. */
export const DudHistoryCard = ({ bet, onTap }: Props) => (
  <>
    <DudCardHeader bet={bet} onTap={onTap} />
    <DudSelectionsSummary bet={bet} />
    <DudInfo amounts={listDudAmounts(bet)} />
  </>
);

function DudSelectionsSummary({ bet: { selections, odds } }: Pick<Props, "bet">) {
  const [first, second] = selections;
  if (!second) return first && <DudEvent selection={first} />;
  return (
    <View style={styles.line}>
      <AppText style={styles.count}>
        {translate("COUPON.DUD_CARD.AMOUNT", { amount: String(selections.length) })}
      </AppText>
      <DudOdds odds={odds} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 24 },
  count: { flex: 1 },
});

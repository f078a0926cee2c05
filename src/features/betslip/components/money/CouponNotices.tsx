import { StyleSheet, View } from "react-native";
import { dudTypes } from "@/core/bets/dudTypes";
import { formatExactly } from "@/core/formats/formatExactly";
import { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { BetslipController } from "../../BetslipController";
import { hasCardBonus } from "../../money/accumulatorBonus";

/**
 * A notice above the cards on what the bet still needs for a bonus, such as more selections. Only on
 * tabs with that kind of bet, and not while it uses another bonus.
 */
export function CouponNotices() {
  const { money, cards } = useController(BetslipController);
  const notice = useNotifier(money, ({ notice }) => notice);
  const tab = useNotifier(cards, ({ tabState }) => tabState.selected);
  const hasOtherBonus = useNotifier(cards, ({ list }) =>
    list.some((card) => dudTypes[card.type].code === notice?.dudType && hasCardBonus(card)),
  );
  const odds = useOddsFormatter();
  const isForTab = tab.dudTypes.some((type) => dudTypes[type].code === notice?.dudType);
  if (!notice || !isForTab || hasOtherBonus) return null;
  const text =
    "text" in notice
      ? translate(notice.text)
      : translate("COUPON.MULTIPLE_BONUS_NOTIFICATION_CUSTOM", {
          percent: formatExactly(notice.rule.amountPercent, 0),
          amount: `${notice.missingCount}`,
          odds: odds.format(notice.rule.minOdds.toNumber()),
        });
  return (
    <View style={styles.notice}>
      <NoticeBox text={text} />
    </View>
  );
}

const styles = StyleSheet.create({ notice: { padding: 8 } });

/*
 * Renders a card for each cashback in the controller's list, and follows that list as messages
 * arrive or are marked as read. A card shows the amount in any case and the other rows only if
 * their values are known.
 */
import { StyleSheet, View } from "react-native";
import { noticeValues } from "@/core/brand/noticeValues";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { dateFormatPattern } from "@/core/formats/dateFormatPattern";
import { formatAmount } from "@/core/formats/formatAmount";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { AttributeRow } from "@/ui_kit/rows/AttributeRow";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import type { CashbackNotification } from "../CashbackNotification";
import { UserNotificationsController } from "../UserNotificationsController";

const textOf = (name: string) => translate(`CASHBACK_NOTIFICATIONS.${name}`);

/** All cashback that the player hasn't been told of yet. */
export function CashbackList() {
  const cashbacks = useController(UserNotificationsController, (it) => it.cashbacks);
  return cashbacks.map((cashback) => <CashbackCard key={cashback.id} cashback={cashback} />);
}

function CashbackCard({ cashback }: { readonly cashback: CashbackNotification }) {
  // These three may be missing, and then their rows are left out. `rewardType` and `category` are
  // text keys, translated only here; the wallet also depends on a setting of the brand.
  const { date, rewardType, category } = cashback;
  return (
    <>
      <View style={styles.card}>
        <AttributeRow label={textOf("AMOUNT")} value={formatSum(cashback)} />
        {date && <AttributeRow label={textOf("DATE")} value={dateFormatPattern(date)} />}
        {rewardType && noticeValues.showsCashbackWallet && (
          <AttributeRow label={textOf("WALLET")} value={translate(rewardType)} />
        )}
        {category && <AttributeRow label={textOf("CATEGORY_NAME")} value={translate(category)} />}
      </View>
      <HairlineDivider />
    </>
  );
}

function formatSum({ amount, currency }: CashbackNotification): string {
  // A blank currency counts as a missing one, which stands for the player's own.
  const own = currency || undefined;
  // Whole amounts go without decimals: 5 gets 0 of them, while 12.5 leaves the number to
  // `formatAmount`. A missing amount is shown as a whole zero.
  const decimals = !amount || amount.isInteger() ? 0 : undefined;
  const text = formatAmount(amount ?? 0, { truncate: false, decimals, currency: own });
  return appendCurrencySymbol(text, { currency: own });
}

const styles = StyleSheet.create({ card: { paddingVertical: 8 } });

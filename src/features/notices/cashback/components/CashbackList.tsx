import { StyleSheet, View } from "react-native";
import { noticeValues } from "@/core/brand/noticeValues";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { shownDecimals } from "@/core/formats/currencyDecimals";
import { currencySymbol } from "@/core/formats/currencySymbol";
import { dateFormatPattern } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { AttributeRow } from "@/ui_kit/rows/AttributeRow";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import type { CashbackNotification } from "../CashbackNotification";
import { UserNotificationsController } from "../UserNotificationsController";

const textOf = (name: string) => translate(`CASHBACK_NOTIFICATIONS.${name}`);

/** All cashback that the player hasn't heard of yet. */
export function CashbackList() {
  const cashbacks = useController(UserNotificationsController, (it) => it.cashbacks);
  return cashbacks.map((cashback) => <CashbackCard key={cashback.id} cashback={cashback} />);
}

function CashbackCard({ cashback }: { readonly cashback: CashbackNotification }) {
  const { date, rewardType, category } = cashback;
  return (
    <>
      <View style={styles.card}>
        <AttributeRow label={textOf("AMOUNT")} value={writeSum(cashback)} />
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

function writeSum({ amount, currency }: CashbackNotification): string {
  const decimals = !amount || amount.isInteger() ? 0 : shownDecimals(amount, currency || undefined);
  const text = amount?.toFixed(decimals) ?? "0";
  return currency ? `${text}\u00a0${currencySymbol(currency)}` : appendCurrencySymbol(text);
}

const styles = StyleSheet.create({ card: { paddingVertical: 8 } });

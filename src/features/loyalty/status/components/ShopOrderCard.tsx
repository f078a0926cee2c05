import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { formatAmount } from "@/core/formats/formatAmount";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { type StatusKind, StatusLabel } from "@/ui_kit/messages/StatusLabel";
import { AttributeRow } from "@/ui_kit/rows/AttributeRow";
import { AppText } from "@/ui_kit/text/AppText";
import { CopiedNumber } from "@/ui_kit/text/CopiedNumber";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import type { ShopOrder } from "../ShopOrder";

interface Look {
  readonly kind: StatusKind;
  /** Ends a text key. */
  readonly label: string;
}

const looks: ReadonlyMap<number, Look> = new Map([
  [1, { kind: "running", label: "IN_PROC" }],
  [2, { kind: "onItsWay", label: "SHIP" }],
  [3, { kind: "done", label: "DELIVER" }],
  [4, { kind: "refused", label: "CANCEL" }],
]);

const unknown: Look = { kind: "refused", label: "DEFAULT" };

const textOf = (name: string, values?: Record<string, string>) =>
  translate(`LOYALTY_PROGRAM.HISTORY.CARD.${name}`, values);

/** Something that the player has ordered, and how far it has come. */
export const ShopOrderCard = memo(function ShopOrderCard({ order }: { readonly order: ShopOrder }) {
  const { id, created, delivered, state, price } = order;
  const { divider: borderColor } = useAppTheme();
  const leftToRight = useLeftToRight();
  const { kind, label } = looks.get(state) ?? unknown;
  const write = (seconds: number) => leftToRight(formatEpochSeconds(seconds));
  return (
    <View style={[styles.card, { borderColor }]}>
      <View style={styles.head}>
        <StatusLabel kind={kind} text={textOf(`STATE.${label}`)} />
        <AppText weight={600}>
          {translate("LOYALTY_PROGRAM.POINTS", { price: formatAmount(price, { isGrouped: true }) })}
        </AppText>
      </View>
      <AttributeRow label={textOf("CR_DATE")} value={write(created)} />
      <AttributeRow label={textOf("DE_DATE")} value={delivered > 0 ? write(delivered) : "–"} />
      <CopiedNumber
        isFaint
        value={id}
        text={`${textOf("ORDER_ID")} ${id}`}
        copied={textOf("ORDER_ID_COPY")}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, paddingVertical: 12, borderBottomWidth: 1 },
  head: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 16,
    minHeight: 24,
  },
});

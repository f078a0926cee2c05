/*
 * Draws one shop order as a status entry with its price in points, two times and a number that can
 * be copied. The numeric state of the order is looked up in a table, which gives both the look of
 * the label and the end of its text key. Being memoised, a card renders again when it gets another
 * `order` object, not whenever the list does.
 */
import { memo } from "react";
import { translate } from "@/core/localization/translate";
import type { StatusKind } from "@/ui_kit/messages/StatusLabel";
import { StatusEntry } from "@/ui_kit/rows/StatusEntry";
import { TimeRow } from "@/ui_kit/rows/TimeRow";
import { CopiedNumber } from "@/ui_kit/text/CopiedNumber";
import { formatPoints } from "../../formatPoints";
import type { ShopOrder } from "../ShopOrder";

interface Look {
  readonly kind: StatusKind;
  /** The last part of a text key. */
  readonly label: string;
}

const looks: ReadonlyMap<number, Look> = new Map([
  [1, { kind: "running", label: "IN_PROC" }],
  [2, { kind: "inTransit", label: "SHIP" }],
  [3, { kind: "done", label: "DELIVER" }],
  [4, { kind: "refused", label: "CANCEL" }],
]);

const unknown: Look = { kind: "refused", label: "DEFAULT" };

const textOf = (name: string) => translate(`LOYALTY_PROGRAM.HISTORY.CARD.${name}`);

/** An order from the shop, with its status. */
export const ShopOrderCard = memo(function ShopOrderCard({ order }: { readonly order: ShopOrder }) {
  const { id, created, delivered, state, price } = order;
  // State 2 gives "inTransit" and the text STATE.SHIP. A state outside 1 to 4, such as 9, falls
  // back to `unknown`, so the card still has a label.
  const { kind, label } = looks.get(state) ?? unknown;
  return (
    <StatusEntry
      status={{ kind, text: textOf(`STATE.${label}`) }}
      title={translate("LOYALTY_PROGRAM.POINTS", { price: formatPoints(price) })}
    >
      <TimeRow label={textOf("CR_DATE")} seconds={created} />
      <TimeRow label={textOf("DE_DATE")} seconds={delivered} />
      <CopiedNumber
        isFaint
        value={id}
        text={`${textOf("ORDER_ID")} ${id}`}
        copied={textOf("ORDER_ID_COPY")}
      />
    </StatusEntry>
  );
});

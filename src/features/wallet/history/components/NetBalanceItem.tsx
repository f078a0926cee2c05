/*
 * Draws one row of the net deposits: the type, the amount and the time, with the document's number
 * below, ready to be copied. The amount goes through the incognito setting, while the number stays
 * readable.
 */
import { formatRoundedAmount } from "@/core/formats/formatRoundedAmount";
import { translate } from "@/core/localization/translate";
import { useHiddenText } from "@/page_frame/useHiddenText";
import { MovementEntry } from "@/ui_kit/rows/MovementEntry";
import { CopiedNumber } from "@/ui_kit/text/CopiedNumber";
import type { NetBalanceEntry } from "../NetBalanceEntry";

const textOf = (name: string) => translate(`WALLET.BALANCE_HISTORY.NET_DEPOSIT_ITEM.${name}`);

/** A deposit or a withdrawal. */
export function NetBalanceItem({ entry }: { readonly entry: NetBalanceEntry }) {
  const { typeName, inAmount, date, documentId } = entry;
  // Returns a function that replaces a text while incognito is on. It gets the formatted amount,
  // so the currency is hidden along with the digits.
  const hide = useHiddenText();
  return (
    <MovementEntry name={typeName} amount={hide(formatRoundedAmount(inAmount))} time={date}>
      <CopiedNumber
        isFaint
        value={documentId}
        text={`${textOf("TRANSACTION_ID")} ${documentId}`}
        copied={textOf("TRANSACTION_ID_IN_BUFFER")}
      />
    </MovementEntry>
  );
}

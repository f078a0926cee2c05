/*
 * Shows one balance movement as a row with its amount, time and remaining balance, plus copyable
 * document and transaction numbers. The amount and the balance are formatted first and then passed
 * through the hiding hook, while the two numbers are shown as they are. Only an entry that sums up
 * several movements can be tapped, which opens its details by document id.
 */
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { formatSignedAmount } from "@/core/formats/formatRoundedAmount";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useHiddenText } from "@/page_frame/useHiddenText";
import { MovementEntry } from "@/ui_kit/rows/MovementEntry";
import { CopiedNumber } from "@/ui_kit/text/CopiedNumber";
import type { BalanceHistoryEntry } from "../BalanceHistoryEntry";

const casino = 2;

const textOf = (name: string) => translate(`WALLET.BALANCE_HISTORY.BALANCE_HISTORY_ITEM.${name}`);

/** One movement of the player's money. */
export function BalanceHistoryItem({ entry }: { readonly entry: BalanceHistoryEntry }) {
  const { documentId, transactionId, documentTypeName, game, amount, hasChildren } = entry;
  const hide = useHiddenText();
  const balance = appendCurrencySymbol(
    formatAmount(entry.balance, { isGrouped: true, truncate: false }),
    { numericOnly: false },
  );
  // The test ID of the amount is built from this text too, so it changes with whatever `hide`
  // returns.
  const shownAmount = hide(formatSignedAmount(amount));
  // The game titles the details page. If it's empty, the name of the document type takes its
  // place.
  const openDetails = () =>
    openPage("BalanceDetailsPage", { documentId, title: game || documentTypeName });
  // Product 2 with the game "Copper Comet" and the system "Velmo" gives "Copper Comet · Velmo".
  // For other products the game becomes false, and the filter removes it along with empty names,
  // so no separator is left dangling. An amount of exactly zero doesn't count as a gain.
  return (
    <MovementEntry
      name={documentTypeName}
      through={[entry.productCategoryId === casino && game, entry.paymentSystemName]
        .filter(Boolean)
        .join(" · ")}
      amount={shownAmount}
      isGain={amount.greaterThan(0)}
      time={entry.created}
      balance={`${textOf("REMAINDER")} ${hide(balance)}`}
      onTap={hasChildren ? openDetails : undefined}
      testIDs={{
        name: `BalanceHistoryItem_operationName_${documentTypeName}`,
        amount: `BalanceHistoryItem_amount_${shownAmount}`,
        time: "BalanceHistoryItem_date_(withTime)",
        balance: "BalanceHistoryItem_balance",
      }}
    >
      <CopiedNumber
        isFaint
        value={documentId}
        text={`${textOf("DOCUMENT")} ${documentId}`}
        copied={textOf("ID_IN_BUFFER")}
        testID="BalanceHistoryItem_documentId"
        iconTestID="BalanceHistoryItem_Icon_copy_documentId"
      />
      <CopiedNumber
        isFaint
        value={transactionId}
        text={`${textOf("TRANSACTION")} ${transactionId}`}
        copied={textOf("TRANSACTION_ID_IN_BUFFER")}
        testID="BalanceHistoryItem_transactionId"
        iconTestID="BalanceHistoryItem_Icon_copy_transactionId"
      />
    </MovementEntry>
  );
}

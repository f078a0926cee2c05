/*
 * Draws one history entry as a row. The signed amount, its sign, the time and the balance after
 * the movement go to `MovementEntry`, and two copyable numbers are nested in it. Both money texts
 * pass through `hide`, while the two numbers are shown as they are.
 */
import { memo } from "react";
import { formatRoundedAmount, formatSignedAmount } from "@/core/formats/formatRoundedAmount";
import { translate } from "@/core/localization/translate";
import { useHiddenText } from "@/page_frame/useHiddenText";
import { MovementEntry } from "@/ui_kit/rows/MovementEntry";
import { CopiedNumber } from "@/ui_kit/text/CopiedNumber";
import type { BonusHistoryEntry } from "../BonusHistoryEntry";

const textOf = (name: string) => translate(`BONUSES.BONUS_HISTORY_CARD.${name}`);

/** One movement of the player's bonus money. */
export const BonusHistoryCard = memo(function BonusHistoryCard({
  entry,
}: {
  readonly entry: BonusHistoryEntry;
}) {
  // `amount` is a number object, hence `gt(0)` below instead of `>`. An amount of exactly 0
  // doesn't count as a gain.
  const { amount, balance, created, documentId, documentTypeName, game, transactionId } = entry;
  // Wraps finished texts, so amounts must be formatted before they are passed to it.
  const hide = useHiddenText();
  return (
    <MovementEntry
      name={documentTypeName}
      through={game}
      amount={hide(formatSignedAmount(amount))}
      isGain={amount.gt(0)}
      time={created}
      balance={`${textOf("FINAL_BALANCE")} ${hide(formatRoundedAmount(balance))}`}
    >
      <CopiedNumber
        isFaint
        value={documentId}
        text={`${textOf("DUD_ID")} ${documentId}`}
        copied={translate("BONUSES.BONUS_PAGE.BONUS_ID_IN_BUFFER")}
      />
      <CopiedNumber
        isFaint
        value={transactionId}
        text={`${textOf("RESULT_ID")} ${transactionId}`}
        copied={translate("BONUSES.BONUS_PAGE.BONUS_ID_IN_BUFFER")}
      />
    </MovementEntry>
  );
});

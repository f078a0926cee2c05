import { type AlertSystemActionStyle, showAlert } from "@/core/feedback/showAlert";
import { formatMoney } from "@/core/formats/formatMoney";
import { cleanText, translate } from "@/core/localization/translate";
import type { Disposer } from "@/core/state/Disposer";
import type { Bonus } from "../Bonus";
import { cashOutValue } from "../cashOutValue";

// Confirmation dialogs for the player's bonuses.

const textOf = (name: string, args?: Record<string, string>) =>
  translate(`BONUSES.BONUS_PAGE.${name}`, args);

interface Question {
  readonly title: string;
  readonly subtitle: string;
  /** The text keys of the two buttons begin with it. */
  readonly answers: "CLAIM_ALERT" | "CANCEL_ALERT";
  readonly style: AlertSystemActionStyle;
  readonly onYes: () => void;
}

let closeLastQuestion: Disposer | undefined;

/** Replaces the last alert: on a slow phone, a second tap may come before the first alert is visible. */
function ask({ title, subtitle, answers, style, onYes }: Question) {
  closeLastQuestion?.();
  closeLastQuestion = showAlert(textOf(title), {
    subtitle,
    primaryAction: { label: textOf(`${answers}.OK_BUTTON`), style, onPressed: onYes },
    lastAction: { label: textOf(`${answers}.CANCEL_BUTTON`), style: "ok" },
  });
}

export const askToClaim = (
  { name, amount }: Pick<Bonus, "name" | "amount">,
  onYes: () => void,
  worth = formatMoney(amount),
) =>
  ask({
    title: "CLAIM_ALERT.TITLE",
    subtitle: `${cleanText(name)}, ${worth}`,
    answers: "CLAIM_ALERT",
    style: "constructive",
    onYes,
  });

export const askToCancel = ({ type, amount }: Bonus, onYes: () => void) =>
  ask({
    title: "CANCEL_ALERT.TITLE",
    subtitle:
      type === "profitBoost"
        ? textOf("CANCEL_ALERT.BOOST_LOSS")
        : textOf("CANCEL_ALERT.LOSS", { amount: formatMoney(amount) }),
    answers: "CANCEL_ALERT",
    style: "destructive",
    onYes,
  });

/** Has the buttons of the cancel alert: a free bet that is sold is given up, too. */
export const askToCashOut = (bonus: Bonus, onYes: () => void) =>
  ask({
    title: "CASH_OUT_DIALOG.TITLE",
    subtitle: textOf("CASH_OUT_DIALOG.LOSS", {
      amount: formatMoney(bonus.amount),
      money: formatMoney(cashOutValue(bonus)),
    }),
    answers: "CANCEL_ALERT",
    style: "destructive",
    onYes,
  });

import type { Decimal } from "decimal.js";
import { type ComponentProps, useMemo } from "react";
import { useController } from "@/core/state/useController";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { DudInputFieldWidget } from "@/ui_kit/fields/DudInputFieldWidget";
import { PredefinedStakeButtons } from "./PredefinedStakeButtons";
import { useIsTyping } from "./useIsTyping";

type InputProps = ComponentProps<typeof DudInputFieldWidget>;

/** `describeStake` returns the props that depend on the card. */
interface Props
  extends Pick<InputProps, "label" | "hint" | "value" | "onChanged" | "multiplier" | "buttons"> {
  /**
   * Must be stable between renders: otherwise price changes would re-render the buttons above the
   * keyboard.
   */
  readonly onChanged: (text: string) => void;
  readonly error: string | undefined;
  /** Replaces `error` for players who hide their balance. */
  readonly discreetError: string | undefined;
  /** More digits could resolve the error, so it's hidden while the player types. */
  readonly isUnfinished: boolean;
  /** How many times the player pays the stake, for example once for each combination. */
  readonly timesPaid?: number;
  /** The balance that it's paid from; the main balance by default. */
  readonly purse?: Decimal;
}

/** A stake field for bets of all kinds, with buttons for preset stakes above the keyboard. */
export function StakeField(props: Props) {
  const { error, discreetError, isUnfinished, timesPaid = 1, purse, ...field } = props;
  const { value, onChanged } = field;
  const isTyping = useIsTyping(value);
  const hidesMoney = useController(IncognitoController, (it) => it.isIncognito);
  const shownError = hidesMoney ? (discreetError ?? error) : error;
  const errorText = isTyping && isUnfinished ? undefined : shownError;
  const usualStakes = useMemo(
    () => <PredefinedStakeButtons onChosen={onChanged} timesPaid={timesPaid} purse={purse} />,
    [onChanged, timesPaid, purse],
  );
  return (
    <DudInputFieldWidget
      {...field}
      kind="dudAmountInput"
      isValid={errorText === undefined}
      errorText={errorText}
      predefinedStakes={usualStakes}
    />
  );
}

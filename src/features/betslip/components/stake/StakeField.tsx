import type { Decimal } from "decimal.js";
import { type ComponentProps, useMemo } from "react";
import { useController } from "@/core/state/useController";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { DudInputFieldWidget } from "@/ui_kit/fields/DudInputFieldWidget";
import { PredefinedStakeButtons } from "./PredefinedStakeButtons";
import { useIsTyping } from "./useIsTyping";

type InputProps = ComponentProps<typeof DudInputFieldWidget>;

/** See `describeStake`. */
interface Props
  extends Pick<InputProps, "label" | "hint" | "value" | "onChanged" | "multiplier" | "buttons"> {
  /** The same function each time: while prices move, what stands on the keyboard isn't drawn anew. */
  readonly onChanged: (text: string) => void;
  readonly error: string | undefined;
  /** In its place for players who hide their money. */
  readonly discreetError: string | undefined;
  /** More digits would do. */
  readonly isUnfinished: boolean;
  /** How many times the player pays the stake. */
  readonly timesPaid?: number;
  /** What they pay it with; the main balance when left out. */
  readonly purse?: Decimal;
}

/** What the player stakes, whichever way the bet is made, with the usual stakes on the keyboard. */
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

import { type ComponentProps, useMemo } from "react";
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
  /** More digits would do. */
  readonly isUnfinished: boolean;
  /** How many times the player pays the stake. */
  readonly timesPaid?: number;
}

/** What the player stakes, whichever way the bet is made, with the usual stakes on the keyboard. */
export function StakeField({ error, isUnfinished, timesPaid = 1, ...field }: Props) {
  const { value, onChanged } = field;
  const isTyping = useIsTyping(value);
  const errorText = isTyping && isUnfinished ? undefined : error;
  const usualStakes = useMemo(
    () => <PredefinedStakeButtons onChosen={onChanged} timesPaid={timesPaid} />,
    [onChanged, timesPaid],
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

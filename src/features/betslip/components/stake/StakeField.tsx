import { type ComponentProps, useMemo } from "react";
import { DudInputFieldWidget } from "@/ui_kit/fields/DudInputFieldWidget";
import { PredefinedStakeButtons } from "./PredefinedStakeButtons";

interface Props
  extends Omit<ComponentProps<typeof DudInputFieldWidget>, "kind" | "predefinedStakes"> {
  /** The same function each time: while prices move, what stands on the keyboard isn't drawn anew. */
  readonly onChanged: (text: string) => void;
  /** How many times the player pays the stake. */
  readonly timesPaid?: number;
}

/** What the player stakes, whichever way the bet is made, with the usual stakes on the keyboard. */
export function StakeField({ timesPaid = 1, ...field }: Props) {
  const { onChanged } = field;
  const usualStakes = useMemo(
    () => <PredefinedStakeButtons onChosen={onChanged} timesPaid={timesPaid} />,
    [onChanged, timesPaid],
  );
  return <DudInputFieldWidget {...field} kind="dudAmountInput" predefinedStakes={usualStakes} />;
}

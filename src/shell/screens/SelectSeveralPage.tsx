/*
 * Lets the player tick options by index: the page starts from the given indexes, shares one
 * selection between the list and the button, and closes with the ticked indexes.
 */
import type { PageProps } from "@/core/navigation/PageProps";
import { SelectConfirmButton } from "@/ui_kit/buttons/SelectConfirmButton";
import { useSelection } from "@/ui_kit/choices/useSelection";
import { ChoicePage } from "../ChoicePage";

/** Several choices from a list, confirmed with a button. */
export function SelectSeveralPage({ arguments: choice, close }: PageProps<"SelectSeveralPage">) {
  const { selected, confirmText, needsChoice, canReset, ...list } = choice;
  const selection = useSelection({
    items: [...list.options.keys()],
    initialSet: new Set(selected),
    isMultiple: true,
  });
  // Compares as numbers, since a plain `sort()` compares as text and would put 10 before 2.
  const confirm = () => close([...selection.selectedSet].sort((a, b) => a - b));
  const button = (
    <SelectConfirmButton
      selection={selection}
      text={confirmText}
      needsChoice={needsChoice}
      onConfirm={confirm}
    />
  );
  return <ChoicePage {...list} selection={selection} canReset={canReset} footer={button} />;
}

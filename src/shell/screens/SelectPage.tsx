/*
 * Lets the player pick an option by its position and closes with that number, either on the tap
 * itself or through a confirm button.
 */
import type { PageProps } from "@/core/navigation/PageProps";
import { SelectConfirmButton } from "@/ui_kit/buttons/SelectConfirmButton";
import { useSelection } from "@/ui_kit/choices/useSelection";
import { ChoicePage } from "../ChoicePage";

/** One choice from a list. */
export function SelectPage({ arguments: choice, close }: PageProps<"SelectPage">) {
  const { selected, confirmText, ...list } = choice;
  // Three options give the items 0, 1 and 2, so options with equal texts stay distinct.
  const selection = useSelection({ items: [...list.options.keys()], initial: selected });
  // Without a button text, the tapped position goes straight to close.
  if (confirmText === undefined) {
    return <ChoicePage {...list} selection={selection} onItemTap={close} />;
  }
  const confirm = () => close(selection.selected);
  const button = (
    <SelectConfirmButton selection={selection} text={confirmText} needsChoice onConfirm={confirm} />
  );
  return <ChoicePage {...list} selection={selection} footer={button} />;
}

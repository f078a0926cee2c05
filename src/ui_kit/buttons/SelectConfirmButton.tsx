import { translate } from "@/core/localization/translate";
import type { Selection } from "../choices/useSelection";
import { CustomButton } from "./CustomButton";

interface Props<Item> {
  readonly selection: Selection<Item>;
  readonly onConfirm: () => void;
  readonly text?: string;
  /** Enabled only while something is chosen. */
  readonly needsChoice?: boolean;
  /** Whether the choice may be confirmed before an item was tapped. */
  readonly isEnabledAtStart?: boolean;
  /** The page stays open: always enabled, and grey while there is nothing new to keep. */
  readonly staysOpen?: boolean;
}

/** Takes over what was chosen from a list; it stands in the footer of a page. */
export function SelectConfirmButton<Item>(props: Props<Item>) {
  const { selection, onConfirm, text = translate("COUPON.CONFIRM_BUTTON") } = props;
  const { needsChoice, isEnabledAtStart = true, staysOpen } = props;
  const { isMultiple, selected, selectedSet, isTouched, isInitial } = selection;
  const hasChoice = isMultiple ? selectedSet.size > 0 : selected !== undefined;
  const isEnabled = needsChoice ? hasChoice : isTouched || isEnabledAtStart;
  return (
    <CustomButton
      text={text}
      style={staysOpen && isInitial ? "grey" : "secondary"}
      isEnabled={staysOpen || isEnabled}
      onTap={onConfirm}
      testID="CustomDropDown_Text_Confirm"
    />
  );
}

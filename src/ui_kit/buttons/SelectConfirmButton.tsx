import { translate } from "@/core/localization/translate";
import type { Selection } from "../choices/useSelection";
import { CustomButton } from "./CustomButton";

interface Props<Item> {
  readonly selection: Selection<Item>;
  readonly onConfirm: () => void;
  readonly text?: string;
  /** Disables the button while nothing is selected. */
  readonly needsChoice?: boolean;
  /** If false, the button is disabled until an item is tapped. */
  readonly isEnabledAtStart?: boolean;
  /**
   * For pages that stay open after confirming: the button is always enabled, and grey while nothing has
   * changed.
   */
  readonly staysOpen?: boolean;
}

/** Confirms what was selected in a list. For a page's footer. */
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

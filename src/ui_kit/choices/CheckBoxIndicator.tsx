import { CustomTapArea } from "../buttons/CustomTapArea";
import { CheckBoxMark } from "./CheckBoxMark";

interface Props {
  /** For screen readers. */
  readonly label: string;
  readonly isSelected: boolean;
  readonly isEnabled?: boolean;
  /** Gets the current value, not the new one: the parent decides what follows. */
  readonly onChanged: (isSelected: boolean) => void;
}

/** A checkbox without a label beside it. */
export function CheckBoxIndicator({ label, isSelected, isEnabled = true, onChanged }: Props) {
  return (
    <CustomTapArea
      role="checkbox"
      aria-checked={isSelected}
      label={label}
      isEnabled={isEnabled}
      hitSlop={12}
      onTap={() => onChanged(isSelected)}
    >
      <CheckBoxMark isSelected={isSelected} isEnabled={isEnabled} />
    </CustomTapArea>
  );
}

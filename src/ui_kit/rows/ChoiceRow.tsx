import type { ColorRole } from "@/core/theme/colorRoles";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { ListRow, type ListRowTexts } from "./ListRow";
import { RadioMark } from "./RadioMark";
import { RowValue } from "./RowValue";

interface Props extends Omit<ListRowTexts, "icon"> {
  readonly isChosen: boolean;
  readonly onChoose: () => void;
  /** The option's value, such as an amount. */
  readonly value?: string;
  readonly valueColor?: ColorRole;
  readonly isEnabled?: boolean;
  readonly testID?: string;
}

/** A radio button as a row. Put the rows into a view with the role "radiogroup". */
export function ChoiceRow({
  isChosen,
  onChoose,
  value,
  valueColor,
  isEnabled = true,
  testID,
  ...texts
}: Props) {
  return (
    <CustomTapArea
      role="radio"
      aria-checked={isChosen}
      isEnabled={isEnabled}
      onTap={onChoose}
      testID={testID}
    >
      <ListRow
        {...texts}
        color={isEnabled ? "textPrimary" : "textSecondary"}
        leading={<RadioMark isSelected={isChosen} />}
      >
        {value !== undefined && <RowValue text={value} isStrong color={valueColor} />}
      </ListRow>
    </CustomTapArea>
  );
}

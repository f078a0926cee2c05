import type { ColorRole } from "@/core/theme/colorRoles";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { ListRow, type ListRowTexts } from "./ListRow";
import { RadioMark } from "./RadioMark";
import { RowValue } from "./RowValue";

interface Props extends Omit<ListRowTexts, "icon"> {
  readonly isChosen: boolean;
  readonly onChoose: () => void;
  /** What this choice comes to, such as an amount. */
  readonly value?: string;
  readonly valueColor?: ColorRole;
  readonly isEnabled?: boolean;
  readonly testID?: string;
}

/** One of a few choices that exclude each other. They stand in a view with the role "radiogroup". */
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

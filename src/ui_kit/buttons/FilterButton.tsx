/*
 * Shows a filter as a `CustomButton` in one of two looks. An unselected one only looks disabled:
 * it still takes taps.
 */
import { AppIcon, type IconName } from "../pictures/AppIcon";
import { CustomButton } from "./CustomButton";

interface Props {
  readonly text: string;
  readonly icon: IconName;
  readonly isSelected: boolean;
  readonly onTap: () => void;
}

export function FilterButton({ text, icon, isSelected, onTap }: Props) {
  // Chosen here because `CustomButton` colours its text, but not the icon it's given.
  const color = isSelected ? "filterButtonIcon" : "filterDisabledButtonIcon";
  return (
    <CustomButton
      text={text}
      style={isSelected ? "filter" : "filterDisabled"}
      icon={<AppIcon name={icon} size={20} color={color} />}
      onTap={onTap}
    />
  );
}

import { CustomSwitchWidget } from "../choices/CustomSwitchWidget";
import { InfoMark } from "./InfoMark";
import { ListRow, type ListRowTexts } from "./ListRow";

interface Props extends ListRowTexts {
  readonly isOn: boolean;
  readonly onChanged: (isOn: boolean) => void;
  readonly isEnabled?: boolean;
  /** An explanation, behind an icon before the switch. */
  readonly info?: string;
}

/** A row with something that is on or off. Only the switch takes the tap. */
export function SwitchRow({ isOn, onChanged, isEnabled = true, info, ...texts }: Props) {
  return (
    <ListRow {...texts} color={isEnabled ? "textPrimary" : "textSecondary"}>
      {info !== undefined && <InfoMark about={texts.title} text={info} />}
      <CustomSwitchWidget
        name={texts.title}
        value={isOn}
        onChanged={onChanged}
        isEnabled={isEnabled}
      />
    </ListRow>
  );
}

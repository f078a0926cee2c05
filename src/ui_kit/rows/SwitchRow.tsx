import { CustomTapArea } from "../buttons/CustomTapArea";
import { CustomSwitchWidget } from "../choices/CustomSwitchWidget";
import { InfoMark } from "./InfoMark";
import { ListRow, type ListRowTexts } from "./ListRow";

interface Props extends ListRowTexts {
  readonly isOn: boolean;
  readonly onChanged: (isOn: boolean) => void;
  readonly isEnabled?: boolean;
  /** An explanation, opened by an icon before the switch. */
  readonly info?: string;
  readonly testID?: string;
}

/** A row with a switch. Tapping anywhere on it toggles the switch. */
export function SwitchRow(props: Props) {
  const { isOn, onChanged, isEnabled = true, info, testID, ...texts } = props;
  return (
    <CustomTapArea
      // Only for touches: keyboards and screen readers use the switch itself.
      accessible={false}
      role="none"
      tabIndex={-1}
      dimsOnPress={false}
      isEnabled={isEnabled}
      onTap={() => onChanged(!isOn)}
    >
      <ListRow {...texts} color={isEnabled ? "textPrimary" : "textSecondary"}>
        {info !== undefined && <InfoMark about={texts.title} text={info} />}
        <CustomSwitchWidget
          name={texts.title}
          value={isOn}
          onChanged={onChanged}
          isEnabled={isEnabled}
          testID={testID}
        />
      </ListRow>
    </CustomTapArea>
  );
}

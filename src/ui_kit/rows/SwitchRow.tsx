import { CustomTapArea } from "../buttons/CustomTapArea";
import { CustomSwitchWidget } from "../choices/CustomSwitchWidget";
import { InfoMark } from "./InfoMark";
import { ListRow, type ListRowTexts } from "./ListRow";

interface Props extends ListRowTexts {
  readonly isOn: boolean;
  readonly onChanged: (isOn: boolean) => void;
  readonly isEnabled?: boolean;
  /** An explanation, behind an icon before the switch. */
  readonly info?: string;
  readonly testID?: string;
}

/** A row with something that is on or off. All of it takes the tap. */
export function SwitchRow(props: Props) {
  const { isOn, onChanged, isEnabled = true, info, testID, ...texts } = props;
  return (
    <CustomTapArea
      // For fingers only: keyboards and screen readers have the switch itself.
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

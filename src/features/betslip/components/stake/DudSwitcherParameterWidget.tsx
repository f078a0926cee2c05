import { Keyboard } from "react-native";
import { translate } from "@/core/localization/translate";
import type { IconName } from "@/ui_kit/AppIcon";
import { AppIcon } from "@/ui_kit/AppIcon";
import { CustomSwitchWidget } from "@/ui_kit/CustomSwitchWidget";
import { CustomTapArea } from "@/ui_kit/CustomTapArea";
import { ListRow } from "@/ui_kit/ListRow";

interface Props {
  readonly title: string;
  readonly isOn: boolean;
  readonly onChanged: (isOn: boolean) => void;
  /** Explains it. */
  readonly onInfo: () => void;
  /** For what gives the player something. */
  readonly icon?: IconName;
}

/** Something about a bet that is on or off. */
export const DudSwitcherParameterWidget = ({ title, isOn, onChanged, onInfo, icon }: Props) => (
  <ListRow title={title} icon={icon} iconColor="accentIcon">
    <CustomTapArea
      label={translate("FIELDS.MORE_INFORMATION", { field: title })}
      hitSlop={12}
      onTap={onInfo}
    >
      <AppIcon name="info" size={20} color="iconSecondary" />
    </CustomTapArea>
    <CustomSwitchWidget
      name={title}
      value={isOn}
      onChanged={(next) => {
        // What opens next needs the room.
        Keyboard.dismiss();
        onChanged(next);
      }}
    />
  </ListRow>
);

import { Keyboard } from "react-native";
import { translate } from "@/core/localization/translate";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { CustomSwitchWidget } from "@/ui_kit/choices/CustomSwitchWidget";
import type { IconName } from "@/ui_kit/pictures/AppIcon";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { ListRow } from "@/ui_kit/rows/ListRow";

interface Props {
  readonly title: string;
  readonly isOn: boolean;
  readonly onChanged: (isOn: boolean) => void;
  readonly onInfo: () => void;
  readonly icon?: IconName;
  /** Highlights the option as a gift to the player. */
  readonly isGift?: boolean;
}

/** One option of a bet that can be switched on and off. */
export function DudSwitcherParameterWidget(props: Props) {
  const { title, isOn, onChanged, onInfo, icon, isGift = false } = props;
  return (
    <ListRow title={title} icon={icon} iconColor={isGift ? "accentIcon" : "iconSecondary"}>
      <CustomTapArea
        label={translate("FIELDS.MORE_INFORMATION", { field: title })}
        hitSlop={12}
        onTap={onInfo}
      >
        <AppIcon name="info" size={20} color="iconSecondary" />
      </CustomTapArea>
      <CustomSwitchWidget
        testID={`DudSwitcherParameterWidget_${title}`}
        name={title}
        value={isOn}
        onChanged={(next) => {
          // The keyboard would cover what opens next.
          Keyboard.dismiss();
          onChanged(next);
        }}
      />
    </ListRow>
  );
}

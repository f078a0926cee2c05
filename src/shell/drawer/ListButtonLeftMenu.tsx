import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { CustomSwitchWidget } from "@/ui_kit/choices/CustomSwitchWidget";
import { CustomBadge } from "@/ui_kit/messages/CustomBadge";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";
import { Spinner } from "@/ui_kit/states/Spinner";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly icon: IconName;
  /** The translated text, not its key. */
  readonly title: string;
  readonly onTap: () => void;
  readonly badge?: number;
  /** Shown beside the title, such as a counter. */
  readonly detail?: ReactNode;
  /** With a value, the row ends in a switch, which alone takes the tap. */
  readonly switchValue?: boolean;
  /** The last tap's action is still running: another tap does nothing. */
  readonly isBusy?: boolean;
  /** Adds an info button, whose tap calls this. */
  readonly onInfo?: () => void;
  /** Default: built from the title. */
  readonly testID?: string;
}

/** One row of the menu. */
export function ListButtonLeftMenu(props: Props) {
  const { icon, title, onTap, badge = 0, detail, switchValue, isBusy = false, onInfo } = props;
  const hasSwitch = switchValue !== undefined;
  const name = `ListButtonLeftMenu_${title}`;
  const { testID = name } = props;
  const content = (
    <>
      <AppIcon name={icon} color="iconSecondary" />
      <AppText weight={500} numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.title}>
        {title}
      </AppText>
      {badge > 0 && <CustomBadge count={badge} isSmall testID={`${name}_CustomBadge`} />}
      {detail}
      {onInfo && (
        <CustomTapArea
          label={translate("LEFT_DRAWER.ABOUT", { title })}
          onTap={onInfo}
          hitSlop={12}
        >
          <AppIcon name="info" size={20} color="iconSecondary" />
        </CustomTapArea>
      )}
      {hasSwitch && <CustomSwitchWidget value={switchValue} name={title} onChanged={onTap} />}
      {isBusy && <Spinner size={16} />}
      {!hasSwitch && !isBusy && <AppIcon name="chevronForward" size={12} color="iconSecondary" />}
    </>
  );
  if (hasSwitch) {
    return (
      <View testID={testID} style={styles.row}>
        {content}
      </View>
    );
  }
  return (
    <CustomTapArea testID={testID} onTap={isBusy ? undefined : onTap} style={styles.row}>
      {content}
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  row: { height: 44, flexDirection: "row", alignItems: "center", gap: 16, paddingHorizontal: 16 },
  title: { flex: 1 },
});

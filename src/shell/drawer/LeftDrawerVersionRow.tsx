import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { appVersion } from "@/core/platform/appVersion";
import { copyText } from "@/core/platform/copyText";
import { useController } from "@/core/state/useController";
import { PushTokenController } from "@/features/auth/PushTokenController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";

/**
 * Which version this is. A tap copies the name under which messages reach the phone: whoever looks
 * into missing ones asks for it.
 */
export function LeftDrawerVersionRow() {
  const push = useController(PushTokenController);
  return (
    <CustomTapArea onTap={() => push.token && copyText(push.token)} style={styles.row}>
      <AppText size="small" color="faintText" testID="LeftDrawerVersionRow_AppVersion">
        {`${translate("LEFT_DRAWER.VERSION")}: ${appVersion}`}
      </AppText>
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({ row: { alignSelf: "center", padding: 8 } });

/*
 * Shows the version as quiet text that is also a button, with the link for app updates beside it.
 * The push token is read from its controller at the moment of the tap, so one that arrives after
 * the last render is copied too.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { appBuild } from "@/core/platform/appBuild";
import { appVersion } from "@/core/platform/appVersion";
import { copyText } from "@/core/platform/copyText";
import { useController } from "@/core/state/useController";
import { AppUpdateLink } from "@/features/app_update/components/AppUpdateLink";
import { PushTokenController } from "@/features/auth/PushTokenController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";

/**
 * The app's version. A tap copies the phone's push token, which support needs to look into missing
 * messages.
 */
export function LeftDrawerVersionRow() {
  const push = useController(PushTokenController);
  // Drops an empty part together with its dot: "1.2" and "45" give "1.2.45", and "1.2" without a
  // build stays "1.2".
  const version = [appVersion, appBuild].filter(Boolean).join(".");
  return (
    <View style={styles.row}>
      <CustomTapArea onTap={() => push.token && copyText(push.token)} style={styles.version}>
        <AppText size="small" color="faintText" testID="LeftDrawerVersionRow_AppVersion">
          {`${translate("LEFT_DRAWER.VERSION")}: ${version}`}
        </AppText>
      </CustomTapArea>
      <AppUpdateLink />
    </View>
  );
}

/**
 * Where both don't fit side by side, the update link moves to a centred second line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", justifyContent: "center" },
  version: { padding: 8 },
});

/*
 * Lists the network log and passes a tapped entry on through `NetworkDebugController`, as the
 * entry page is opened without arguments.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { NetworkLogList } from "../components/NetworkLogList";
import { NetworkDebugController } from "../NetworkDebugController";

/** The latest network messages. */
export function NetworkDebugPage() {
  const debug = useController(NetworkDebugController);
  return (
    <View style={styles.page}>
      <MainAppBar title={translate("DEVELOPER.NETWORK_LOG")} />
      <NetworkLogList
        onTap={(entry) => {
          // Must come before the page opens: `NetworkEntryPage` takes its entry from this
          // controller, not from the call below.
          debug.show(entry);
          openPage("NetworkEntryPage");
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

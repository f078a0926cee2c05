/*
 * Lays a panel over the app while the controller's isOverApp is set. The controller's entry
 * decides what the panel shows: the list, or the content of one entry as a tree. A tap on a row
 * sets the entry through show, and the close button calls show without one, which leads back to
 * the list.
 */
import { StyleSheet, View } from "react-native";
import { SafeAreaProvider, useSafeAreaInsets } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { contentOf } from "../describeEntry";
import { NetworkDebugController } from "../NetworkDebugController";
import { JsonTree } from "./JsonTree";
import { NetworkLogList } from "./NetworkLogList";

/** Keeps clear of the main tab bar. */
const bottomBar = 56;

/** The log on the lower half of the screen, while the app runs on around it. */
export function NetworkLogOverlay() {
  const isOverApp = useController(NetworkDebugController, (it) => it.isOverApp);
  if (!isOverApp) return null;
  // Panel is a component of its own because it reads the insets from this provider, and a hook
  // only sees providers above its component.
  return (
    <SafeAreaProvider style={styles.layer}>
      <Panel />
    </SafeAreaProvider>
  );
}

function Panel() {
  // Taking show off the controller works because it is an arrow function in a field, which keeps
  // its "this". It also stays the same function, as the memoized rows need.
  const { show } = useController(NetworkDebugController);
  // Opening an entry unmounts the list, which thereby ends its reading; on return, the list starts
  // live from the top.
  const entry = useController(NetworkDebugController, (it) => it.entry);
  const { pageBackground: backgroundColor, divider: borderColor, greyButtonFill } = useAppTheme();
  // With a bottom inset of 34, the panel stands 90 above the screen's edge.
  const bottom = bottomBar + useSafeAreaInsets().bottom;
  return (
    <View style={[styles.panel, { bottom, backgroundColor, borderColor }]}>
      {entry ? (
        <>
          <JsonTree value={contentOf(entry)} />
          <CustomTapArea
            label={translate("APP_BAR.BACK")}
            hitSlop={2}
            onTap={() => show()}
            style={[styles.close, { backgroundColor: greyButtonFill }]}
          >
            <AppIcon name="close" size={20} color="greyButtonText" />
          </CustomTapArea>
        </>
      ) : (
        <NetworkLogList onTap={show} />
      )}
    </View>
  );
}

/**
 * The layer fills its parent, but "box-none" makes it no target for touches itself: only the panel
 * takes them, and the rest reach the app behind.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: "box-none" },
  panel: {
    position: "absolute",
    start: 0,
    end: 0,
    height: "45%",
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  close: {
    position: "absolute",
    end: 16,
    top: 8,
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 20,
  },
});

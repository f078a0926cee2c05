/*
 * Draws a round close button over a video. A tap empties the sources and the selection of the
 * shared `PartnerStreamsController`, whose listeners then remove the video, so the button needs no
 * callback from its parent.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { PartnerStreamsController } from "../PartnerStreamsController";

/** The button in the video's corner that stops it. */
export function StopButton() {
  const { sheetBarrier: backgroundColor } = useAppTheme();
  const streams = useController(PartnerStreamsController);
  // The disc is a sibling of the icon, not its parent, so that its opacity doesn't fade the icon.
  // It comes first to lie behind it. The `hitSlop` of 8 extends the 28 wide button to 44.
  return (
    <CustomTapArea
      label={translate("BROADCAST.CLOSE")}
      hitSlop={8}
      onTap={() => streams.clearSelectionAndNotify()}
      testID="BroadcastWidget_Icon_close"
      style={styles.button}
    >
      <View style={[styles.disc, { backgroundColor }]} />
      <View>
        <AppIcon name="close" size={16} color="onImage" />
      </View>
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  button: {
    position: "absolute",
    top: 8,
    end: 8,
    width: 28,
    height: 28,
    alignItems: "center",
    justifyContent: "center",
  },
  disc: { ...StyleSheet.absoluteFill, borderRadius: 14, opacity: 0.7 },
});

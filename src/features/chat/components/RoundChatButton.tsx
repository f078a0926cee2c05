/*
 * Draws a round icon button and keeps no state of its own: the caller passes the icon, the label,
 * the tap handler and whether the chats are open. `isOpen` changes only what assistive technology
 * is told and the icon's test ID, while `isAccented` picks the colours and the button's own test
 * ID.
 */
import { StyleSheet } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { useFloatingShadow } from "@/ui_kit/frames/useFloatingShadow";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";

interface Props {
  readonly icon: IconName;
  readonly label: string;
  readonly isOpen?: boolean;
  /** Makes the button stand out. Set on help pages. */
  readonly isAccented?: boolean;
  readonly onTap: () => void;
}

/** The floating button itself: over a page it opens the chats, over the chats it closes them. */
export function RoundChatButton({ icon, label, isOpen = false, isAccented = false, onTap }: Props) {
  const { accent, greyButtonFill } = useAppTheme();
  // The icon's colour below depends on the same flag, so change fill and icon together.
  const backgroundColor = isAccented ? accent : greyButtonFill;
  const shadow = useFloatingShadow();
  return (
    <CustomTapArea
      label={label}
      aria-expanded={isOpen}
      allowsRapidTaps={false}
      onTap={onTap}
      style={[styles.button, shadow, { backgroundColor }]}
      testID={
        isAccented
          ? "InformationDetailPage_FloatingActionButton_AppIcons.support"
          : "Main_FAB_Custom_BUTTON_TOP"
      }
    >
      <AppIcon
        name={icon}
        color={isAccented ? "onAccent" : "greyButtonText"}
        testID={isOpen ? "collapsed" : "expanded"}
      />
    </CustomTapArea>
  );
}

/**
 * PersistentChatHost computes the close button's place with its own 48, so a new size has to be
 * set there too.
 */
const styles = StyleSheet.create({
  button: {
    width: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 24,
  },
});

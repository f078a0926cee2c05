/*
 * Draws a round button in the corner from which further buttons fan out along a quarter circle.
 * Whether the fan is open is local state, and one animated value between 0 and 1 drives the
 * offset, turn and opacity of the fanned buttons together. What they switch lives in
 * NetworkDebugController, so the list reacts to it without knowing this menu.
 */
import { type ReactNode, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { useMotion } from "@/ui_kit/motion/useMotion";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";
import { NetworkDebugController } from "../NetworkDebugController";

/** How far the buttons fan out from the one that opens them. */
const distance = 70;

/** Buttons that reverse the order, open the search, and keep the log over the running app. */
export function NetworkLogMenu() {
  const debug = useController(NetworkDebugController);
  const isSearching = useController(NetworkDebugController, (it) => it.isSearching);
  const isOverApp = useController(NetworkDebugController, (it) => it.isOverApp);
  // Only the menu's own button changes this, so the fan stays open after a tap on one of the
  // others.
  const [isOpen, setOpen] = useState(false);
  const progress = useMotion(isOpen ? 1 : 0, { duration: 250 });
  // The position sets the direction, in steps of 45 degrees: 0, 45 and 90. A fourth button would
  // land at 135, about 49 towards the screen's edge, which is only 16 away. The text serves both
  // as the React key and as the end of the translation key.
  const items: readonly { icon: IconName; text: string; isOn?: boolean; onTap: () => void }[] = [
    { icon: "transfer", text: "TURN", onTap: debug.turnOrder },
    { icon: "search", text: "SEARCH", isOn: isSearching, onTap: debug.toggleSearch },
    { icon: "fullscreen", text: "OVER_APP", isOn: isOverApp, onTap: debug.toggleOverApp },
  ];
  // The menu's button comes last, so that it is drawn above the others while they lie folded up
  // beneath it.
  return (
    <View style={styles.menu}>
      {items.map(({ text, ...button }, index) => (
        <FannedOut key={text} progress={progress} degrees={45 * index} isOpen={isOpen}>
          <MenuButton {...button} label={translate(`DEVELOPER.${text}`)} />
        </FannedOut>
      ))}
      <MenuButton
        icon={isOpen ? "close" : "more"}
        label={translate("DEVELOPER.MENU")}
        isOn={isOpen}
        onTap={() => setOpen(!isOpen)}
      />
    </View>
  );
}

interface FanProps {
  readonly progress: Animated.Value;
  /** The direction: 0 is beside the menu's button, 90 above it. */
  readonly degrees: number;
  /**
   * Passed besides the progress because touch and accessibility must switch at once, not at the
   * end of the animation.
   */
  readonly isOpen: boolean;
  readonly children: ReactNode;
}

function FannedOut({ progress, degrees, isOpen, children }: FanProps) {
  // The style's "end" mirrors by itself in right-to-left layouts, but translateX doesn't, so the
  // sign has to be chosen here. The menu sits at the end, so the fan opens towards the start.
  const towardsStart = useIsRightToLeft() ? 1 : -1;
  // Math.cos and Math.sin take radians. At 45 degrees, both offsets are 70 * 0.707, about 49.5;
  // the vertical one is negated because y grows downwards.
  const angle = (degrees * Math.PI) / 180;
  const goTo = (end: number) => progress.interpolate({ inputRange: [0, 1], outputRange: [0, end] });
  // The order matters: the moves come before the turn, so they follow the screen's axes. With the
  // turn first, the buttons would travel on a bent path.
  const transform = [
    { translateX: goTo(towardsStart * distance * Math.cos(angle)) },
    { translateY: goTo(-distance * Math.sin(angle)) },
    { rotate: progress.interpolate({ inputRange: [0, 1], outputRange: ["90deg", "0deg"] }) },
  ];
  // Closed buttons stay mounted at opacity 0, so they have to be kept from taking taps and from
  // being read aloud.
  return (
    <Animated.View
      aria-hidden={!isOpen}
      pointerEvents={isOpen ? "auto" : "none"}
      style={[styles.item, { opacity: progress, transform }]}
    >
      {children}
    </Animated.View>
  );
}

interface ButtonProps {
  readonly icon: IconName;
  readonly label: string;
  readonly isOn?: boolean;
  readonly onTap: () => void;
}

/**
 * The hitSlop of 2 on each side widens the touch area from 40 to 44. Without isOn, as for the
 * button that turns the order, no pressed state is set.
 */
function MenuButton({ icon, label, isOn, onTap }: ButtonProps) {
  const { greyButtonFill: backgroundColor } = useAppTheme();
  return (
    <CustomTapArea
      label={label}
      aria-pressed={isOn}
      hitSlop={2}
      onTap={onTap}
      style={[styles.button, { backgroundColor }]}
    >
      <AppIcon name={icon} size={20} color="greyButtonText" />
    </CustomTapArea>
  );
}

/**
 * Items are absolute without offsets, so they all start from the same spot, and only the menu's
 * own button gives the container its size.
 */
const styles = StyleSheet.create({
  menu: { position: "absolute", end: 16, bottom: 16 },
  item: { position: "absolute" },
  button: {
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 20,
  },
});

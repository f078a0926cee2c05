/*
 * Draws an icon on a disc with a caption below, both inside one tap area, so that a tap on the
 * caption counts too. The chosen look gives colour roles, which are resolved with the theme on
 * each render. Being disabled changes the colours and blocks taps, while being active fills the
 * icon and is reported to screen readers.
 */
import { StyleSheet, View } from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon, type IconName } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";
import { CustomTapArea } from "./CustomTapArea";

interface Look {
  readonly fill?: ColorRole;
  readonly border?: ColorRole;
  readonly icon: ColorRole;
}

const looks = {
  outline: { border: "inactiveBorder", icon: "iconSecondary" },
  grey: { fill: "greyButtonFill", icon: "greyButtonText" },
  /** For the main action of a group. */
  primary: { fill: "positive", icon: "onPositiveIcon" },
} satisfies Record<string, Look>;

interface Props {
  readonly icon: IconName;
  /** A single word, shown below the icon. */
  readonly text: string;
  readonly style?: keyof typeof looks;
  /** Whether it's switched on; the icon is then filled. */
  readonly isActive?: boolean;
  readonly isEnabled?: boolean;
  readonly onTap: () => void;
}

/** A round button with a caption. Used in small groups, for actions on the content above them. */
export function RoundButton(props: Props) {
  // `isActive` has no default on purpose of meaning: left out, `aria-pressed` is unset and the
  // button is a plain action; false makes it a toggle that is off.
  const { icon, text, style = "outline", isActive, isEnabled = true, onTap } = props;
  const colors = useAppTheme();
  const look: Look = looks[style];
  // Only a look with a fill gets the disabled one: `grey` turns to `disabledFill`, while `outline`
  // stays unfilled, keeps its border and shows its state by the icon's colour.
  const fill = look.fill && (isEnabled ? look.fill : "disabledFill");
  return (
    <CustomTapArea
      label={text}
      isEnabled={isEnabled}
      aria-pressed={isActive}
      onTap={onTap}
      style={styles.button}
    >
      <View
        style={[
          styles.disc,
          fill && { backgroundColor: colors[fill] },
          look.border && { borderWidth: 1, borderColor: colors[look.border] },
        ]}
      >
        <AppIcon name={icon} color={isEnabled ? look.icon : "disabledText"} isActive={isActive} />
      </View>
      <AppText
        size="micro"
        weight={500}
        color="textSecondary"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
      >
        {text}
      </AppText>
    </CustomTapArea>
  );
}

/**
 * The radius is half of 48, which makes the disc a circle. The minimum width of 64 gives buttons
 * with short captions equal widths.
 */
const styles = StyleSheet.create({
  button: { minWidth: 64, alignItems: "center", gap: 4 },
  disc: {
    width: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 24,
  },
});

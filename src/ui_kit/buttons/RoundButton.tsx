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
  /** One of a row. */
  primary: { fill: "positive", icon: "onPositiveIcon" },
} satisfies Record<string, Look>;

interface Props {
  readonly icon: IconName;
  /** One word. */
  readonly text: string;
  readonly style?: keyof typeof looks;
  /** Switched on: the icon is filled. */
  readonly isActive?: boolean;
  readonly isEnabled?: boolean;
  readonly onTap: () => void;
}

/** One of a few things to do with what lies above, each with its word below. */
export function RoundButton(props: Props) {
  const { icon, text, style = "outline", isActive, isEnabled = true, onTap } = props;
  const colors = useAppTheme();
  const look: Look = looks[style];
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

/*
 * Draws a titled button with a chevron. It holds no state: the parent passes isOpen and has to
 * change it in onTap.
 */
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { RotatingChevron } from "@/ui_kit/rows/RotatingChevron";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  /**
   * Turns the chevron, and reaches screen readers as aria-expanded.
   */
  readonly isOpen: boolean;
  readonly onTap: () => void;
}

/** Collapses or expands the games of all competitions. */
export function CompetitionsExpandToggle({ isOpen, onTap }: Props) {
  return (
    <CustomTapArea
      aria-expanded={isOpen}
      hitSlop={{ top: 2, bottom: 2 }}
      onTap={onTap}
      style={styles.button}
    >
      <AppText weight={500} color="textSecondary" numberOfLines={1} maxFontSizeMultiplier={1.2}>
        {translate("SPORT.COMPETITIONS.EXPAND.TITLE")}
      </AppText>
      <RotatingChevron isOpen={isOpen} />
    </CustomTapArea>
  );
}

/**
 * The automatic margin pushes the button to the end of its row. Its height of 40 and the hitSlop
 * of 2 above and below make a tap area of 44.
 */
const styles = StyleSheet.create({
  button: {
    height: 40,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    marginStart: "auto",
  },
});

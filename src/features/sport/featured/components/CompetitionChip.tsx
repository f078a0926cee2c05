/*
 * Draws one competition as a compact, tappable chip whose size follows its content. The tap hands
 * the whole row back to the parent, so the chip itself knows nothing about navigation.
 */
import { StyleSheet } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";
import { CompetitionLogo } from "../../components/CompetitionLogo";
import type { PopularCompetitionRow } from "../PopularCompetitionRows";

/**
 * CompetitionLink derives its props from these, so a change here changes the row as well.
 */
interface Props {
  readonly competition: PopularCompetitionRow;
  readonly onTap: (competition: PopularCompetitionRow) => void;
}

/** A competition as a chip, with its number of games. */
export function CompetitionChip({ competition, onTap }: Props) {
  const { id, name, gamesCount, region } = competition;
  const { chipFill: backgroundColor } = useAppTheme();
  // The hit slop adds 6 above and 6 below the chip's height of 32, which makes a touch target 44
  // high.
  return (
    <CustomTapArea
      hitSlop={{ top: 6, bottom: 6, left: 4, right: 4 }}
      onTap={() => onTap(competition)}
      style={[styles.chip, { backgroundColor }]}
    >
      <CompetitionLogo competitionId={id} regionAlias={region.alias} />
      <AppText weight={500} numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
        {name}
      </AppText>
      <AppText size="small" color="textSecondary" maxFontSizeMultiplier={1.2}>
        {gamesCount}
      </AppText>
    </CustomTapArea>
  );
}

/**
 * Only the name may shrink, so a long one is cut off while the logo and the count stay whole.
 */
const styles = StyleSheet.create({
  chip: {
    height: 32,
    maxWidth: "100%",
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 8,
    borderRadius: 5,
  },
  name: { flexShrink: 1 },
});

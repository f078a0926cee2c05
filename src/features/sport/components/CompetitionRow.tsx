import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { SportIcon } from "@/ui_kit/pictures/SportIcon";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly competitionId: number;
  readonly sportId: number;
  readonly name: string;
  readonly regionName: string;
  readonly gamesCount: number;
  /** `undefined` if the games below can't be collapsed. */
  readonly isOpen?: boolean;
  readonly onTap?: (competitionId: number) => void;
  /** The sticky copy over the row itself. It has no `testID`, so that tests find only one of them. */
  readonly isCopy?: boolean;
}

/** The header above the games of a competition. */
export const CompetitionRow = memo(function CompetitionRow(props: Props) {
  const { competitionId, sportId, name, regionName, gamesCount, isOpen, onTap, isCopy } = props;
  const { surface, divider } = useAppTheme();
  const look = {
    testID: isCopy ? undefined : `LiveTodayCompetitionLogo_${regionName}. ${name}`,
    style: [
      styles.row,
      { backgroundColor: surface, borderColor: divider },
      isOpen === false && styles.folded,
    ],
  };
  const content = (
    <>
      <SportIcon sportId={sportId} size={20} />
      <AppText
        size="small"
        color="textSecondary"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={styles.name}
      >
        {regionName}
        {"  "}
        <AppText size="small" weight={600}>
          {name}
        </AppText>
      </AppText>
      <AppText size="small" weight={600} color="textSecondary" maxFontSizeMultiplier={1.2}>
        {gamesCount}
      </AppText>
    </>
  );
  if (!onTap) {
    return (
      <View {...look} accessible role="heading">
        {content}
      </View>
    );
  }
  return (
    <CustomTapArea
      {...look}
      aria-expanded={isOpen}
      hitSlop={{ top: 6, bottom: 6 }}
      onTap={() => onTap(competitionId)}
    >
      {content}
    </CustomTapArea>
  );
});

const styles = StyleSheet.create({
  row: { height: 32, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 16 },
  // Collapsed headers follow each other directly, so they need a larger tap area and a divider.
  folded: { height: 44, borderBottomWidth: 1 },
  name: { flex: 1 },
});

import { memo } from "react";
import { StyleSheet } from "react-native";
import type { GameFields } from "@/core/sport/GameModel";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { CompetitionLogo } from "./CompetitionLogo";
import { HighlightedText } from "./HighlightedText";

interface Props {
  /** The first of the competition's games. */
  readonly game: GameFields;
  /** What the player searches for, if anything. */
  readonly query?: string;
  /** Opens all games of the competition. */
  readonly onTap: (game: GameFields) => void;
}

/** Where the games below it are played; a tap shows the competition's other games. */
export const LiveTodayCompetitionLogo = memo(function LiveTodayCompetitionLogo(props: Props) {
  const { game, query = "", onTap } = props;
  const { region, competition } = game;
  const name = `${region.name}. ${competition.name}`;
  return (
    <CustomTapArea
      testID={`LiveTodayCompetitionLogo_${name}`}
      onTap={() => onTap(game)}
      hitSlop={{ top: 6, bottom: 6 }}
      style={styles.row}
    >
      <CompetitionLogo competitionId={competition.id} regionAlias={region.alias} />
      <HighlightedText
        text={name}
        query={query}
        size="small"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={styles.name}
      />
      <AppIcon name="chevronForward" size={12} color="iconSecondary" />
    </CustomTapArea>
  );
});

const styles = StyleSheet.create({
  row: { height: 32, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 16 },
  name: { flex: 1 },
});

import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { GameFields } from "@/core/sport/GameModel";
import { canHaveStar } from "@/features/stars/canHaveStar";
import { FavoriteSportBtn } from "@/features/stars/components/FavoriteSportBtn";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { SportIcon } from "@/ui_kit/pictures/SportIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { SearchableText } from "@/ui_kit/text/SearchableText";
import { GameBadges } from "./GameBadges";
import { GameText } from "./GameText";
import { GameTime } from "./GameTime";
import { gameLabel } from "./gameLabel";
import { openGameFromCard } from "./openGameFromCard";
import { hasStatistics, StatisticsButton } from "./StatisticsButton";
import { TeamLine } from "./TeamLine";

interface Props {
  readonly fields: GameFields;
  /** Shows the competition's name, for lists that mix competitions. */
  readonly showsCompetition?: boolean;
  /** Within a carousel, where all cards are equally high: leaves out the details of the score. */
  readonly isFramed?: boolean;
  /** The place where the card is shown, for analytics. */
  readonly source: string;
}

/** A game card without its prices. It doesn't re-render when only they change. */
export const GameCardTop = memo(function GameCardTop(props: Props) {
  const { fields, showsCompetition = false, isFramed = false, source } = props;
  const { team2Name, marketsCount, sport, region, competition } = fields;
  const hasNumbers = hasStatistics(fields);
  const hasStar = canHaveStar(fields);
  const place = [region.name, competition.name].filter(Boolean).join(", ");
  const whereToo = showsCompetition ? [sport.name, place] : [];
  const label = [gameLabel(fields), ...whereToo].filter(Boolean).join(", ");
  return (
    <View>
      <CustomTapArea label={label} onTap={() => openGameFromCard(fields)}>
        {showsCompetition && (
          <View style={styles.competition}>
            <SportIcon sportId={sport.id} size={14} />
            <SearchableText
              text={place}
              size="small"
              color="gameCardSecondaryText"
              numberOfLines={1}
              maxFontSizeMultiplier={1.2}
              style={styles.competitionName}
            />
          </View>
        )}
        <View style={styles.info}>
          <GameTime game={fields} />
          <GameBadges fields={fields} />
          <View style={styles.gap} />
          {hasNumbers && <View style={styles.button} />}
          <View style={styles.count}>
            <AppText
              size="caption"
              color="gameCardSecondaryText"
              allowFontScaling={false}
              testID="GameCardStatRow_marketsIcon"
            >
              {marketsCount > 0 &&
                translate("SPORT.GAME_CARD.MARKETS_COUNT", { count: String(marketsCount) })}
            </AppText>
          </View>
          {hasStar && <View style={styles.button} />}
        </View>
        <TeamLine game={fields} team={1} />
        {team2Name !== "" && <TeamLine game={fields} team={2} />}
        {!isFramed && <GameText key={fields.id} game={fields} />}
      </CustomTapArea>
      {/* Beside the tap area, not in it: screen readers can't reach nested buttons. */}
      <View style={[styles.buttons, showsCompetition && styles.belowCompetition]}>
        {hasNumbers && (
          <View style={styles.beforeCount}>
            <StatisticsButton gameId={fields.id} color="iconSecondary" />
          </View>
        )}
        <FavoriteSportBtn game={fields} source={source} />
      </View>
    </View>
  );
});

export const competitionHeight = 18;
const countWidth = 32;

const styles = StyleSheet.create({
  competition: { height: competitionHeight, flexDirection: "row", alignItems: "center", gap: 6 },
  competitionName: { flex: 1 },
  info: { height: 20, flexDirection: "row", alignItems: "center", gap: 8 },
  gap: { flex: 1 },
  // All counts of a list stand in one column, whatever buttons a game has.
  count: { minWidth: countWidth, alignItems: "flex-end" },
  /** Space for a button, which lies above this row. */
  button: { width: 20 },
  buttons: {
    position: "absolute",
    top: 0,
    end: 0,
    flexDirection: "row",
    gap: 8,
    // Lets taps between the buttons through to the card.
    pointerEvents: "box-none",
  },
  beforeCount: { marginEnd: 8 + countWidth },
  belowCompetition: { top: competitionHeight },
});

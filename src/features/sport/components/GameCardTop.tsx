import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { frameValues } from "@/core/brand/frameValues";
import { translate } from "@/core/localization/translate";
import type { GameFields } from "@/core/sport/GameModel";
import { FavoriteSportBtn } from "@/features/favorites/components/FavoriteSportBtn";
import { SearchableText } from "@/features/search/components/SearchableText";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";
import { GameBadges } from "./GameBadges";
import { GameTime } from "./GameTime";
import { openGameFromCard } from "./openGameFromCard";
import { TeamLine } from "./TeamLine";

interface Props {
  readonly fields: GameFields;
  /** Where neighbours are of other competitions, each names its own. */
  readonly showsCompetition?: boolean;
  /** Where it's shown, for the statistics. */
  readonly source: string;
}

/** All of a game card but the prices: it stays as it is when only they change. */
export const GameCardTop = memo(function GameCardTop(props: Props) {
  const { fields, showsCompetition = false, source } = props;
  const { id: gameId, team1Name, team2Name, marketsCount, region, competition } = fields;
  return (
    <View>
      <CustomTapArea
        label={[team1Name, team2Name].filter(Boolean).join(" – ")}
        onTap={() => openGameFromCard(fields)}
      >
        {showsCompetition && (
          <SearchableText
            text={[region.name, competition.name].filter(Boolean).join(", ")}
            size="small"
            color="gameCardSecondaryText"
            numberOfLines={1}
            maxFontSizeMultiplier={1.2}
            style={styles.competition}
          />
        )}
        <View style={styles.info}>
          <GameTime game={fields} />
          <GameBadges fields={fields} />
          <AppText
            size="caption"
            color="gameCardSecondaryText"
            style={[styles.count, frameValues.hasSportFavorites && styles.besideStar]}
          >
            {marketsCount > 0 &&
              translate("SPORT.GAME_CARD.MARKETS_COUNT", { count: String(marketsCount) })}
          </AppText>
        </View>
        <TeamLine game={fields} team={1} />
        {team2Name !== "" && <TeamLine game={fields} team={2} />}
      </CustomTapArea>
      {/* Beside the tap area, not in it: not everyone can reach a button within a button. */}
      <View style={[styles.star, showsCompetition && styles.belowCompetition]}>
        <FavoriteSportBtn gameId={gameId} source={source} />
      </View>
    </View>
  );
});

const competitionHeight = 18;
const starSize = 20;

const styles = StyleSheet.create({
  competition: { height: competitionHeight },
  info: { height: 20, flexDirection: "row", alignItems: "center", gap: 8 },
  count: { marginStart: "auto" },
  besideStar: { marginEnd: starSize + 8 },
  star: { position: "absolute", top: 0, end: 0 },
  belowCompetition: { top: competitionHeight },
});

import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { GameFields, GameModel } from "@/core/sport/GameModel";
import { findHeadMarket, type HeadMarketFilter } from "@/core/sport/HeadMarketFilter";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { createThemeStyles } from "@/ui_kit/text/createThemeStyles";
import { GameTime } from "./GameTime";
import { OddsRow } from "./OddsRow";
import { TeamLogo } from "./TeamLogo";

/** As tall as the list counts on. */
export const gameCardHeight = 127;

interface Props {
  readonly game: GameModel;
  readonly headMarketFilter: HeadMarketFilter;
  /** Its prices are on their way. */
  readonly isLoading?: boolean;
  /** Its prices are no longer kept current. */
  readonly isLocked?: boolean;
}

/** One game of a list: when, who, the score, and the prices of one main market. */
export const GameCard = memo(function GameCard(props: Props) {
  const { game, headMarketFilter, isLoading, isLocked = false } = props;
  const colors = useAppTheme();
  const { fields } = game;
  return (
    <View style={[styles.card, themeStyles(colors).card]}>
      <GameSummary fields={fields} />
      <OddsRow
        gameId={fields.id}
        market={findHeadMarket(game, headMarketFilter)}
        marketsCount={fields.marketsCount}
        isLocked={isLocked || fields.isBlocked}
        isLoading={isLoading}
      />
    </View>
  );
});

/** All but the prices: it stays as it is when only they change. */
const GameSummary = memo(function GameSummary({ fields }: { readonly fields: GameFields }) {
  const { id: gameId, team1Id, team1Name, team2Id, team2Name, score1, score2 } = fields;
  return (
    <CustomTapArea
      label={[team1Name, team2Name].filter(Boolean).join(" – ")}
      onTap={() => openPage("GamePage", { gameId })}
      style={styles.summary}
    >
      <View style={styles.info}>
        <GameTime game={fields} />
        {fields.isStatAvailable && <AppIcon name="statistics" size={16} color="iconSecondary" />}
        <AppText size="caption" color="gameCardSecondaryText" style={styles.count}>
          {fields.marketsCount > 0 &&
            translate("SPORT.GAME_CARD.MARKETS_COUNT", { count: String(fields.marketsCount) })}
        </AppText>
      </View>
      <TeamLine id={team1Id} name={team1Name} score={score1} />
      <TeamLine id={team2Id} name={team2Name} score={score2} />
    </CustomTapArea>
  );
});

interface TeamLineProps {
  readonly id: number;
  readonly name: string;
  readonly score: string;
}

function TeamLine({ id, name, score }: TeamLineProps) {
  return (
    <View style={styles.team}>
      {id !== 0 && <TeamLogo teamId={id} size={20} />}
      <AppText
        weight={500}
        color="gameCardText"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={styles.name}
      >
        {name}
      </AppText>
      <AppText weight={700} color="scoreText" maxFontSizeMultiplier={1.2}>
        {score}
      </AppText>
    </View>
  );
}

const themeStyles = createThemeStyles((colors) => ({
  card: { borderColor: colors.gameCardDivider },
}));

const styles = StyleSheet.create({
  card: { height: gameCardHeight, paddingVertical: 8, borderBottomWidth: 1 },
  summary: { paddingHorizontal: 16, marginBottom: 6 },
  info: { height: 20, flexDirection: "row", alignItems: "center", gap: 8 },
  count: { marginStart: "auto" },
  team: { height: 22, flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flex: 1 },
});

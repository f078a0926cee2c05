/*
 * Draws a featured game from top to bottom: an optional picture, a tappable block with the place
 * and the teams, the name of the main market, and its odds. Live games and coming ones differ
 * inside the tappable block only, where a live label and team lines replace the hint mark and the
 * two teams side by side. Every part has a fixed height, because a carousel needs to know the
 * card's height in advance from the exported constants. The picture's style and those constants
 * share one number and have to change together.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { homeValues } from "@/core/brand/homeValues";
import type { GameFields, GameModel } from "@/core/sport/GameModel";
import { useController } from "@/core/state/useController";
import { FavoriteSportBtn } from "@/features/stars/components/FavoriteSportBtn";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { SportIcon } from "@/ui_kit/pictures/SportIcon";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { AppText } from "@/ui_kit/text/AppText";
import { GameTime } from "../../components/GameTime";
import { gameLabel } from "../../components/gameLabel";
import { LiveLabel } from "../../components/LiveLabel";
import { OddsRow } from "../../components/OddsRow";
import { openGameFromCard } from "../../components/openGameFromCard";
import { TeamLine } from "../../components/TeamLine";
import { TeamsAcross } from "../../components/TeamsAcross";
import { useHeadMarket } from "../../components/useHeadMarket";
import { DudInsightsController } from "../../lists/DudInsightsController";

/**
 * Used in both the style and the exported height, so that the two can't drift apart.
 */
const pictureHeight = 96;

/** The card's height in a carousel, without and with a picture. */
export const topGameHeight = 196;
/**
 * 196 + 96 = 292.
 */
export const picturedGameHeight = topGameHeight + pictureHeight;

interface Props {
  readonly game: GameModel;
  readonly isLocked: boolean;
  /** A picture from the CMS, above the game. */
  readonly picture?: string;
  /** The place where the card is shown, for analytics. */
  readonly source: string;
}

/** A large card for a featured game: the teams, the time, and the prices for the winner. */
export const TopGameCard = memo(function TopGameCard({ game, isLocked, picture, source }: Props) {
  // The star button is a sibling of the tap area and lies over its corner, so tapping it doesn't
  // open the game. The header's end margin of 28 keeps the texts clear of it.
  const { fields } = game;
  // May be missing. The market's name is then left out, but the odds row still renders and gets
  // the missing market, along with the count of all markets.
  const market = useHeadMarket(game);
  return (
    <>
      {picture && (
        <View style={styles.picture}>
          <SmartImageWidget source={picture} fit="cover" />
        </View>
      )}
      <View>
        <CustomTapArea
          label={`${gameLabel(fields)}, ${placeOf(fields)}`}
          onTap={() => openGameFromCard(fields)}
        >
          <View style={styles.header}>
            <SportIcon sportId={fields.sport.id} />
            <AppText
              size="small"
              color="textSecondary"
              numberOfLines={1}
              maxFontSizeMultiplier={1.2}
              style={styles.place}
            >
              {placeOf(fields)}
            </AppText>
            {fields.isLive ? <LiveLabel /> : <HintMark fields={fields} />}
          </View>
          <View style={styles.teams}>
            {fields.isLive ? <LiveTeams fields={fields} /> : <TeamsAcross fields={fields} />}
          </View>
        </CustomTapArea>
        <View style={styles.star}>
          <FavoriteSportBtn game={fields} source={source} />
        </View>
      </View>
      {market && <MarketName name={market.name} />}
      <OddsRow
        gameId={fields.id}
        isLive={fields.isLive}
        market={market}
        marketsCount={fields.marketsCount}
        isLocked={isLocked || fields.isBlocked}
        source={source}
      />
    </>
  );
});

/** Marks games with betting hints. */
function HintMark({ fields }: { readonly fields: GameFields }) {
  // A component of its own, so the subscription exists only for games that aren't live, and a
  // change in the hints re-renders just this icon although the card is memoized. A false result
  // renders nothing.
  const hasHints = useController(DudInsightsController, (all) => all.shouldShowDudInsights(fields));
  return hasHints && <AppIcon name="hint" size={16} color="iconSecondary" />;
}

/**
 * Serves both the visible header and the spoken label, so they can't differ. With region "North"
 * and competition "Cup" it gives "North. Cup". An empty region name falls back to the alias; if
 * both are empty, or the brand doesn't name regions, the competition stands alone.
 */
const placeOf = ({ region, competition }: GameFields) =>
  homeValues.namesRegionOfTopGames && (region.name || region.alias)
    ? `${region.name || region.alias}. ${competition.name}`
    : competition.name;

/**
 * The time takes 20 of the block's 92, which leaves 72 for the team lines. An event without a
 * second team, marked by an empty name, gets one line.
 */
const LiveTeams = ({ fields }: { readonly fields: GameFields }) => (
  <>
    <View style={styles.time}>
      <GameTime game={fields} />
    </View>
    <TeamLine game={fields} team={1} />
    {fields.team2Name !== "" && <TeamLine game={fields} team={2} />}
  </>
);

/**
 * The two lines have equal flex, so they share the leftover width and keep the name in the middle.
 */
const MarketName = ({ name }: { readonly name: string }) => (
  <View style={styles.market}>
    <View style={styles.line}>
      <HairlineDivider />
    </View>
    <AppText size="caption" color="textSecondary" numberOfLines={1} maxFontSizeMultiplier={1.2}>
      {name}
    </AppText>
    <View style={styles.line}>
      <HairlineDivider />
    </View>
  </View>
);

/**
 * Heights have to add up to topGameHeight: the header's 24, the teams' 92 and the market's 24 make
 * 140, which leaves 56 of 196 for the odds row and the card's padding. The picture's margins of -8
 * and 8 cancel out, so it adds exactly its own 96.
 */
const styles = StyleSheet.create({
  // Fills the card up to its edges.
  picture: {
    height: pictureHeight,
    marginTop: -8,
    marginHorizontal: -8,
    marginBottom: 8,
    borderTopStartRadius: 5,
    borderTopEndRadius: 5,
    overflow: "hidden",
  },
  header: { height: 24, flexDirection: "row", alignItems: "center", gap: 8, marginEnd: 28 },
  place: { flex: 1 },
  star: { position: "absolute", top: 2, end: 0 },
  teams: { height: 92, justifyContent: "center" },
  time: { height: 20, flexDirection: "row" },
  market: { height: 24, flexDirection: "row", alignItems: "center", gap: 16 },
  line: { flex: 1 },
});

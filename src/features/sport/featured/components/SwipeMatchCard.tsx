/*
 * Lays out one game as a full card: a picture on top, then the competition, the teams and the bet
 * that a swipe would add. The bet comes from findSwipePick, and its price passes through the boost
 * hook and the odds formatter before it is both drawn and put into the spoken label. If the game
 * has no such bet, a note takes its place and the label leaves it out. The card is one large tap
 * area; swiping is up to whoever wraps it.
 */
import { StyleSheet, View } from "react-native";
import { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import { translate } from "@/core/localization/translate";
import type { GameModel } from "@/core/sport/GameModel";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { CrossedOutOdds } from "@/ui_kit/odds/CrossedOutOdds";
import type { OddsButtonProps } from "@/ui_kit/odds/OddsButtonProps";
import { spokenPrice } from "@/ui_kit/odds/spokenPrice";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { SportIcon } from "@/ui_kit/pictures/SportIcon";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { gameLabel } from "../../components/gameLabel";
import { TeamsAcross } from "../../components/TeamsAcross";
import { useBoost } from "../../components/useBoost";
import { findSwipePick } from "../swipe/findSwipePick";
import { SwipeCardPicture } from "./SwipeCardPicture";

interface Props {
  readonly game: GameModel;
  readonly picture: string;
  readonly onTap: () => void;
}

/**
 * Stands in for the event when there is no pick, because useBoost is a hook and has to be called
 * on every render. It lives outside the component, so its identity stays the same.
 */
const nothing = { id: 0, gameId: 0, price: 0 };

/** A card with a game and the bet that a swipe adds. */
export function SwipeMatchCard({ game, picture, onTap }: Props) {
  const { surface: backgroundColor } = useAppTheme();
  const odds = useOddsFormatter();
  const { fields } = game;
  // Can be missing, so everything derived from it below has to cope with that.
  const pick = findSwipePick(game);
  const boost = useBoost(pick?.event ?? nothing, fields.isLive, odds);
  // The formatted price comes after the spread, so it wins over a price in the boost. The fallback
  // 0 never reaches the user: both the label and the price view are used only when there is a
  // pick.
  const price = { ...boost, price: odds.format(pick?.event.price ?? 0) };
  // Stays empty without a pick, and the label's filter then removes it.
  const pickText = pick && `${pick.marketName}: ${pick.name}, ${spokenPrice(price)}`;
  const place = [fields.region.name, fields.competition.name];
  // The label joins its parts with commas, and the filter drops the empty ones first. With no
  // region name and no pick, only the game and the competition remain, without stray commas. The
  // whole card is a single tap area, so this label has to carry what the separate texts show.
  return (
    <CustomTapArea
      label={[gameLabel(fields), ...place, pickText].filter(Boolean).join(", ")}
      dimsOnPress={false}
      onTap={onTap}
      style={[styles.card, { backgroundColor }]}
    >
      <View style={styles.picture}>
        <SwipeCardPicture name={picture} />
      </View>
      <View style={styles.competition}>
        <SportIcon sportId={fields.sport.id} />
        <AppText weight={600} numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
          {fields.competition.name}
        </AppText>
        <AppText
          size="small"
          color="textSecondary"
          numberOfLines={1}
          maxFontSizeMultiplier={1.2}
          style={styles.region}
        >
          {fields.region.name}
        </AppText>
      </View>
      <HairlineDivider />
      <View style={styles.teams}>
        <TeamsAcross fields={fields} />
      </View>
      <HairlineDivider />
      <View style={styles.pick}>
        {pick ? (
          <>
            <View style={styles.name}>
              <AppText
                size="small"
                color="textSecondary"
                numberOfLines={1}
                maxFontSizeMultiplier={1.2}
              >
                {pick.marketName}
              </AppText>
              <AppText weight={600} numberOfLines={1} maxFontSizeMultiplier={1.2}>
                {pick.name}
              </AppText>
            </View>
            <PickPrice {...price} />
          </>
        ) : (
          <AppText color="textSecondary" maxFontSizeMultiplier={1.2}>
            {translate("SPORT.GAME_CARD.SUSPENDED_BETS")}
          </AppText>
        )}
      </View>
    </CustomTapArea>
  );
}

type PriceProps = Pick<OddsButtonProps, "price" | "isBoosted" | "formerPrice">;

/**
 * The former price appears only if there is one, and the boost icon depends on its own flag, so
 * either can show without the other.
 */
function PickPrice({ price, isBoosted, formerPrice }: PriceProps) {
  const leftToRight = useLeftToRight();
  return (
    <>
      {formerPrice !== undefined && <CrossedOutOdds price={formerPrice} />}
      <AppText size="display" weight={700} maxFontSizeMultiplier={1.2}>
        {leftToRight(price)}
      </AppText>
      {isBoosted && <AppIcon name="boost" size={20} color="positiveIcon" />}
    </>
  );
}

/**
 * The three rows under the picture have fixed heights, 44 + 150 + 60 = 254, and the picture takes
 * what is left: at most 196 on a card 450 high, less the dividers. This is why the texts limit
 * their font scaling and mostly stay on one line.
 */
const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: 5, overflow: "hidden" },
  // Shrinks on small screens, in favour of the texts.
  picture: { flex: 1 },
  competition: {
    height: 44,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 8,
  },
  name: { flex: 1 },
  region: { maxWidth: "40%" },
  teams: { height: 150, justifyContent: "center", paddingHorizontal: 8 },
  pick: { height: 60, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 8 },
});

/*
 * Connects the swipe controller to the screen: a stack of game cards with a bar of buttons below,
 * or an empty state once the deck has run out. Two notifiers are at work: the deck knows the order
 * of the cards and whether one is flying, while the swipe controller finds the current game for an
 * id. Cards hold only an id and a picture, so each looks up its game itself and stays current. The
 * buttons call the same deck methods that the finger does, and report the tap first.
 */
import { StyleSheet, View } from "react-native";
import { frameValues } from "@/core/brand/frameValues";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { requireLogin } from "@/core/navigation/requireLogin";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { canHaveStar } from "@/features/stars/canHaveStar";
import { FavoritesController } from "@/features/stars/FavoritesController";
import { RoundButton } from "@/ui_kit/buttons/RoundButton";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import type { SwipeCard } from "../swipe/buildSwipeDeck";
import { type MatchSwipeController, swipeSource } from "../swipe/MatchSwipeController";
import { trackCardTap, trackSwipeButton } from "../swipe/swipeEvents";
import { SwipeDeck } from "./SwipeDeck";
import { SwipeMatchCard } from "./SwipeMatchCard";

interface Props {
  readonly swipe: MatchSwipeController;
}

/** The stack of games, with buttons for the top card. */
export function SwipeTable({ swipe }: Props) {
  const { deck } = swipe;
  const isOver = useNotifier(deck, ({ isEmpty }) => isEmpty);
  if (isOver) {
    // Filling the deck again is what leads back from the empty state: isOver follows the deck, so
    // the table returns by itself.
    const refill = () => {
      trackSwipeButton("back_to_top");
      deck.refill();
    };
    return (
      <EmptyStateView
        drawing="pitch"
        title={translate("TINDER.EMPTY.TITLE")}
        text={translate("TINDER.EMPTY.DESCRIPTION")}
        action={{ text: translate("TINDER.EMPTY.RESET_BUTTON"), onTap: refill }}
      />
    );
  }
  return (
    <View style={styles.table}>
      <View style={styles.deck}>
        <SwipeDeck
          deck={deck}
          keyOf={({ gameId }) => gameId}
          renderCard={(card) => <LiveCard card={card} swipe={swipe} />}
        />
      </View>
      <View style={styles.gap} />
      <SwipeActionBar swipe={swipe} />
    </View>
  );
}

interface CardProps extends Props {
  readonly card: SwipeCard;
}

/** A swipe card with current prices. It only re-renders when its own game changes. */
function LiveCard({ card: { gameId, picture }, swipe }: CardProps) {
  // Subscribes to the swipe controller, not the deck, and selects just this card's game.
  const game = useNotifier(swipe, () => swipe.find(gameId));
  // If the game can't be found, the card has no content, but it keeps its place in the deck.
  if (!game) return null;
  const open = () => {
    // The position is looked up at the tap, since it changes as cards above leave. The top card is
    // 0, and a card that is no longer in the deck gives -1.
    trackCardTap(swipe.deck.deck.findIndex((card) => card.gameId === gameId));
    openPage("GamePage", { gameId });
  };
  return <SwipeMatchCard game={game} picture={picture} onTap={open} />;
}

function SwipeActionBar({ swipe }: Props) {
  const { deck } = swipe;
  // Falls back to 0 when the deck is empty, so that the lookups below still have a number to work
  // with.
  const gameId = useNotifier(deck, ({ deck }) => deck[0]?.gameId ?? 0);
  const canReturn = useNotifier(deck, (deck) => deck.canReturn);
  // While a card flies, the deck ignores further swipes, so the buttons for the top card are off
  // until it's gone.
  const isStill = useNotifier(deck, ({ leaving }) => leaving === undefined);
  // Whether a star is possible depends on the game's fields, which come from the swipe controller.
  // A game that isn't found can't have one.
  const hasStar = useNotifier(swipe, () => {
    const game = swipe.find(gameId);
    return game !== undefined && canHaveStar(game.fields);
  });
  const favorites = useController(FavoritesController);
  // The controller above is for calling its method; this second subscription re-renders the bar
  // when the top game's star changes.
  const isFavorite = useController(FavoritesController, (all) => all.isSportFavourite(gameId));
  // Makes a tap handler that reports the button and then runs the action. The report comes first,
  // so a tap counts even if the deck then refuses the swipe. The button's type is taken from
  // trackSwipeButton, so unknown names don't compile.
  const act = (button: Parameters<typeof trackSwipeButton>[0], action: () => void) => () => {
    trackSwipeButton(button);
    action();
  };
  // The game is the one on top at this render, so a deck that moves on during the login doesn't
  // change which game gets the star.
  const toggleStar = () => requireLogin(() => favorites.toggleSportFavourite(gameId), swipeSource);
  return (
    <View style={styles.actions}>
      <RoundButton
        icon="refresh"
        text={translate("TINDER.BACK")}
        isEnabled={canReturn}
        onTap={act("return_card", () => deck.returnCard())}
      />
      <RoundButton
        icon="close"
        text={translate("TINDER.SKIP")}
        style="grey"
        isEnabled={isStill}
        onTap={act("swipe_left", () => deck.swipe("start"))}
      />
      <RoundButton
        icon="check"
        text={translate("TINDER.ADD")}
        style="primary"
        isEnabled={isStill}
        onTap={act("swipe_right", () => deck.swipe("end"))}
      />
      {frameValues.hasSportFavorites && (
        <RoundButton
          icon={isFavorite ? "starFilled" : "star"}
          text={translate("TINDER.FAVORITE")}
          isActive={isFavorite}
          isEnabled={isStill && hasStar}
          onTap={act("favorite", toggleStar)}
        />
      )}
    </View>
  );
}

/**
 * Deck and gap share the free height 1 to 0.03: of 412, the deck gets 400 and the gap 12. The deck
 * stops growing at 496.
 */
const styles = StyleSheet.create({
  table: { flex: 1 },
  deck: { flex: 1, maxHeight: 496 },
  // On large screens, the gap takes part of the space that the cards leave.
  gap: { flex: 0.03, maxHeight: 40 },
  actions: { flexDirection: "row", justifyContent: "center", gap: 16, paddingVertical: 12 },
});

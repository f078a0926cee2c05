/*
 * Reports taps and swipes on the card stack to analytics. Buttons, card taps and swipes all end in
 * one click call that stamps the same group and screen, and a swipe also logs an event with the
 * game's ids.
 */
import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { GameFields } from "@/core/sport/GameModel";
import type { SwipeDirection } from "./SwipeDeckController";

export const swipeScreen = "betting_tinder";

const names = {
  favorite: "Add To Favorite",
  return_card: "Return Card",
  swipe_right: "Add To Betslip",
  swipe_left: "Skip Card",
  back_to_top: "Back To Top",
  close: "Close",
} as const;

export const trackSwipeButton = (button: keyof typeof names) =>
  trackClick(`tinder_${button}_btn`, names[button], "Button");

export const trackCardTap = (position: number) =>
  trackClick(`tinder_card_${position}`, "Card Click", "Card");

/** Tracks that a card was added or skipped, by swipe or button. */
export function trackSwipe(direction: SwipeDirection, position: number, game?: GameFields) {
  // The ids follow the decision, not the side of the screen: "end" gives
  // "tinder_swipe_right_gesture" even where right-to-left layout swaps the sides.
  const way = direction === "end" ? "swipe_right" : "swipe_left";
  const id = `tinder_${way}_gesture`;
  trackClick(id, names[way], "Card");
  // Without a game, the three ids are sent as -1, so the event keeps all its fields.
  logAnalyticsEvent(id, {
    category: swipeScreen,
    game_id: game?.id ?? -1,
    sport_id: game?.sport.id ?? -1,
    competition_id: game?.competition.id ?? -1,
    card_index: position,
  });
}

const trackClick = (id: string, name: string, type: string) =>
  analyticsTracker.trackClick({
    id,
    name,
    type,
    group: swipeScreen,
    screen: { name: swipeScreen },
  });

import { currentUserId } from "@/core/session/currentUserId";
import { logAnalyticsEvent } from "./logAnalyticsEvent";

/** A guest or a logged-in player tapped something that may need a login. `source` says where. */
export const trackLoginRequiredPopup = (source: string) =>
  logAnalyticsEvent("pop_up_required_login", { user_id: currentUserId(), place: source });

export const trackLoginPopupButton = () => logAnalyticsEvent("login_pop_up_button");

interface StartedGame {
  readonly category: string;
  readonly gameId: string;
  readonly place: string;
  readonly provider: string;
}

/** A casino game starts for real money. `place` is where the player tapped it. */
export const trackCasinoPlayReal = ({ category, gameId, place, provider }: StartedGame) =>
  logAnalyticsEvent("casino_play_real", {
    casino_category: category,
    provider_id: provider,
    game_id: gameId,
    place,
    user_id: currentUserId(),
  });

/** Reports how far the home page is scrolled. */
export const trackTopScrollNotification = (position: number) =>
  logAnalyticsEvent("top_scroll_notification", { position, user_id: currentUserId() });

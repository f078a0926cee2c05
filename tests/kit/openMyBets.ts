import type { Backend } from "@/core/backend/Backend";
import type { JsonObject } from "@/core/backend/protocol";
import { parseCmsSettings } from "@/core/content/CmsSettings";
import { currentUserId, setCurrentUserId } from "@/core/session/currentUserId";
import { MyBetsController } from "@/features/my_bets/MyBetsController";
import type { UserSettingsController } from "@/features/settings/UserSettingsController";
import { FakePlayer } from "./FakePlayer";

/**
 * Creates and starts the controller of a player's bets. Logs in "1001" unless somebody is logged in.
 * `content` has the editors' settings.
 */
export function openMyBets(backend: Backend, player = new FakePlayer(), content: JsonObject = {}) {
  if (!currentUserId()) setCurrentUserId("1001");
  const settings = parseCmsSettings(content);
  const myBets = new MyBetsController(backend, player, { settings, addListener: () => () => {} });
  myBets.start();
  myBets.followSettings({ dudWinNotification: { enabled: true } } as UserSettingsController);
  return myBets;
}

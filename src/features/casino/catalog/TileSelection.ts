import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/** How long a tapped game shows its buttons to play, in ms. */
const offerTime = 3000;

/** The one casino game, of all lists, that the player has tapped and may now start. */
export class TileSelection extends ChangeNotifier {
  /** Id of the tapped game; empty if there's none. */
  gameId = "";

  private stopWaiting?: Disposer;

  readonly selectTileForOverlay = (gameId: string) => {
    this.stopWaiting?.();
    this.gameId = gameId;
    this.notify();
    if (gameId) this.stopWaiting = this.own(after(offerTime, () => this.selectTileForOverlay("")));
  };
}

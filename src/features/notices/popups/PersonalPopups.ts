import type { JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asInteger, toText } from "@/core/parsing/singleValues";
import { currentUserId } from "@/core/session/currentUserId";

interface Addressed {
  /** The key under which the backend lists the message. */
  readonly key: string;
  readonly playerId: string;
}

/** The messages that name a popup for one player. */
export class PersonalPopups {
  private readonly addressed = new Map<number, Addressed>();

  /**
   * Remembers which messages name a popup. `messages` has all of the player's messages by key, also
   * those about other things, and `null` for removed ones.
   */
  take(messages: JsonObject) {
    for (const [key, message] of Object.entries(messages)) {
      if (!isJsonObject(message)) continue;
      const id = asInteger(message.Id);
      if (id !== undefined) this.addressed.set(id, { key, playerId: toText(message.ClientId) });
    }
  }

  isForPlayer(popupId: number): boolean {
    const playerId = currentUserId();
    return playerId !== "" && this.addressed.get(popupId)?.playerId === playerId;
  }

  keyOf(popupId: number): string | undefined {
    return this.addressed.get(popupId)?.key;
  }

  forget() {
    this.addressed.clear();
  }
}

import { AnswerStream } from "@/core/backend/AnswerStream";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";

/** A mock of the achievements service's connection. Enables the service in the site's configuration. */
export class FakeAchievements {
  readonly answers = new AnswerStream<Json>();
  readonly sent: JsonObject[] = [];
  /** Number of connections so far. */
  connections = 1;

  constructor() {
    this.switchOn(true);
  }

  /** Without `enabled`, the app mustn't show any achievements. */
  switchOn(enabled: boolean) {
    const url = { android: "ws://feed", ios: "ws://feed" };
    setSiteConfigJson({
      backend_api: { enabled: true, dev_url: url, stage_url: url, prod_url: url },
      features: { achievements: { enabled } },
    });
  }

  send(command: JsonObject) {
    this.sent.push(command);
  }

  /** Simulates a new connection. Requests from before get no answer. */
  reconnect() {
    this.connections += 1;
  }

  /** The commands sent since the last call. */
  takeSent(): readonly JsonObject[] {
    return this.sent.splice(0);
  }

  answer(data: Json, ok = true) {
    this.answers.emit({ rid: "/gn/v2/start", ok, data });
  }

  push(data: Json) {
    this.answers.emit({ event: "achievement_update", data });
  }
}

/** An achievement with some progress, unless `fields` say otherwise. */
export const achievement = (fields: JsonObject = {}): JsonObject => ({
  completed: false,
  enabled: true,
  final: 4,
  image_locked_cdn: "grey",
  image_unlocked_cdn: "bright",
  origin: 1,
  position: 1,
  section: "all",
  text_locked: "Stay up",
  text_unlocked: "You stayed up",
  title: "Night owl",
  ...fields,
});

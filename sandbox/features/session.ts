/*
 * Opens sessions: the request stores one on its connection and answers with its id and the
 * partner's settings. The counter is shared by all connections, so two sessions opened at the same
 * moment still differ.
 */
import { codes, Refusal } from "../Refusal";
import type { World } from "../World";

export interface Session {
  readonly sid: string;
  /** Three letters, as in "eng". */
  readonly language: string;
}

export function session(world: World) {
  let sessions = 0;

  world.command("request_session", ({ site_id, language }, connection) => {
    if (typeof site_id !== "number") throw new Refusal(codes.badRequest);
    sessions++;
    // A repeated request replaces the connection's session. At a clock value of 1000, the first id
    // is "rs-1".
    connection.session = {
      // Includes the time, so that a restarted sandbox doesn't repeat earlier ids.
      sid: `${world.clock.now.toString(36)}-${sessions}`,
      language: typeof language === "string" ? language : "eng",
    };
    // There is one language for all routes, so the latest session decides it.
    world.routes.language = connection.language;
    return {
      sid: connection.session.sid,
      host: "sandbox",
      ip: "127.0.0.1",
      recaptcha_enabled: false,
      recaptcha_version: 3,
      site_key: "",
      recaptcha_actions: [],
      partner_config: world.settings.partner.value,
    };
  });

  world.command("validate_recaptcha", () => ({ result: true }));
  world.command("store_user_identification_token", () => ({ result: true }));
}

import type { Json, JsonObject } from "../../src/core/backend/protocol";
import { Refusal } from "../Refusal";
import type { World } from "../World";

/** Settings of reCAPTCHA, which checks that a person acts. Off by default. */
interface Settings {
  /** 3 runs invisibly, 2 shows a checkbox, 0 is off. */
  readonly version: number;
  /** Actions that need a CAPTCHA each time. */
  readonly actions: readonly Json[];
  /** With version 3: never accepts the invisible check, so that players always get the checkbox, too. */
  readonly doubts: boolean;
}

const off: Settings = { version: 0, actions: ["login", "register", "do_dud"], doubts: false };

const verificationNeeded = 27;
const notVerified = 29;

/**
 * The backend's side of reCAPTCHA, and a mock of the service itself. Change the settings by POST to
 * /sandbox/recaptcha: sessions get them when they open, so all connections are closed. To refuse tokens,
 * add a fault that refuses "validate_recaptcha".
 */
export function recaptcha(world: World) {
  let settings = off;
  const show = () => ({ ...settings });
  const openSession = world.commands.get("request_session")!;

  world.command("request_session", (params, connection) => ({
    ...(openSession(params, connection) as JsonObject),
    recaptcha_enabled: settings.version > 0,
    recaptcha_version: settings.version || 3,
    site_key: "sandbox",
    recaptcha_actions: settings.actions,
  }));

  world.command("validate_recaptcha", ({ m_hash, g_recaptcha_response: token, version }) => {
    if (m_hash !== undefined) return { result: true };
    if (token !== `a person, says ${version}`) throw new Refusal(notVerified);
    if (settings.doubts && version === "v3") {
      throw new Refusal(verificationNeeded, { v2_site_key: "sandbox-box" });
    }
    return { result: true };
  });

  world.route("GET", "/recaptcha/api.js", () => service);
  world.route("GET", "/sandbox/recaptcha", show);
  world.route("POST", "/sandbox/recaptcha", ({ body }) => {
    settings = readSettings(body);
    world.faults.add({ kind: "break" });
    return show();
  });
}

function readSettings(body: Json | undefined): Settings {
  const { version, actions, doubts } = { ...off, ...(body as JsonObject | undefined) };
  if ((version !== 0 && version !== 2 && version !== 3) || !Array.isArray(actions)) {
    throw new Refusal(400, { message: `Send settings like ${JSON.stringify(off)}` });
  }
  return { version, actions, doubts: doubts === true };
}

/** A mock of the service's script, with the functions that the challenge page calls. */
const service = `{
  const { searchParams } = new URL(document.currentScript.src);
  window.grecaptcha = {
    ready: (callback) => callback(),
    execute: async () => "a person, says v3",
    render(id, { callback }) {
      const button = document.createElement("button");
      button.textContent = "I am a person";
      button.style = "padding: 16px 24px; font: 16px sans-serif";
      button.onclick = () => callback("a person, says v2");
      document.getElementById(id).append(button);
    },
  };
  window[searchParams.get("onload")]();
}
`;

/*
 * Serves a login form at GET /login and checks its input at POST /login through the world's
 * ordinary "login" command. The form's script posts the fields as JSON and hands the resulting
 * token and user id to the surrounding app. The server side keeps no state of its own between
 * requests.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import { isJsonObject } from "../../query/conditions";
import { Refusal } from "../../Refusal";
import type { World } from "../../World";
import { webPage } from "../../webPage";

/** The partner's own page, on which players of some brands log in. */
export function loginSite(world: World) {
  world.route("GET", "/login", () => page);
  world.route("POST", "/login", ({ body }) => {
    if (!isJsonObject(body)) throw new Refusal(400, {});
    const connection = world.connect();
    try {
      // The command expects a connection, so the route lends it one for this single call; the
      // `finally` below closes it whether the login succeeds or throws.
      return world.commands.get("login")!(body, connection) as JsonObject;
    } catch {
      // Every failure becomes the same empty 401. The page's script doesn't look at the status: it
      // finds no auth_token in `{}` and shows its alert.
      throw new Refusal(401, {});
    } finally {
      connection.close();
    }
  });
}

const page = webPage(
  "Log in",
  `<form>
<p><label>Username<br><input name="username" autocomplete="username"></label></p>
<p><label>Password<br><input name="password" type="password" autocomplete="current-password"></label></p>
<p><button>Log in</button></p>
<p role="alert"></p>
</form>
<script>
// On phones, the app injects callApp(). In a browser, the app is the page around this one, and gets a
// message.
const tell = window.callApp || ((name, value) => parent.postMessage(JSON.stringify({ name, value }), "*"));
const form = document.querySelector("form");
form.onsubmit = async (event) => {
  event.preventDefault();
  const body = JSON.stringify(Object.fromEntries(new FormData(form)));
  const reply = await fetch("/login", { method: "POST", body });
  const { auth_token, user_id } = await reply.json();
  if (!auth_token) document.querySelector("[role=alert]").textContent = "That isn't right.";
  else tell("authCallback", { type: "AUTH_SUCCESS", data: { auth_token, user_id, available_domain: location.origin } });
};
</script>`,
);

/*
 * Links a player's connection to a web page by a token. The command stores the username under a
 * new token, the page posts that token with the chosen end, and the POST route turns it back into
 * the player. Only a pass changes the profile; the answer's status goes through the page to the
 * window that embeds it.
 */
import { isJsonObject } from "../../query/conditions";
import { Refusal } from "../../Refusal";
import type { World } from "../../World";
import { webPage } from "../../webPage";
import { playerOf } from "../players";

/**
 * Ten minutes, in milliseconds.
 */
const tokenLife = 600_000;

/** Results of a check: the status in the provider's SDK, and whether the check was completed. */
const ends = {
  pass: { status: "Approved", isSuccess: true },
  refuse: { status: "FinallyRejected", isSuccess: true },
  leave: { status: "Failed", isSuccess: false },
} as const;

/**
 * Mock of a third party that checks identity documents and faces. In the browser, its page replaces the
 * native SDK.
 */
export function identityCheck(world: World) {
  const random = world.random("identity check");
  const tokens = new Map<string, string>();

  world.command("get_sum_sub_access_token", (_params, connection) => {
    const { username } = playerOf(connection);
    // In base 36, a fraction such as 0.5 reads "0.i"; the slice drops the "0." in front.
    const token = `check-${random.next().toString(36).slice(2)}`;
    tokens.set(token, username);
    // Only time removes a token, so after being refused, a player can still pass with the same
    // one.
    world.clock.after(tokenLife, () => tokens.delete(token));
    return { details: { AccessToken: token } };
  });

  world.route("GET", "/identity-check", () => page);

  world.route("POST", "/identity-check", ({ body }) => {
    const { token, end } = isJsonObject(body) ? body : {};
    const player = world.players.get(tokens.get(String(token)) ?? "");
    // The page reacts to 401 by asking for a new token, and to no other status.
    if (!player) throw new Refusal(401, { message: "The token is too old" });
    if (end !== "pass" && end !== "refuse" && end !== "leave") throw new Refusal(400, {});
    if (end === "pass") player.change({ is_client_restricted: false, is_verified: true });
    return ends[end];
  });
}

/**
 * The page reports "ready", and the embedding window replies with a token; a reply without one
 * ends the check as failed. After a 401, the page keeps the chosen end in `retry` and repeats it
 * once when the next token arrives. Clearing `retry` right after the call is fine, because
 * `finish` sets it again only after its request is answered.
 */
const page = webPage(
  "Show your identity card",
  `<p>Here the vendor would ask for your camera. Choose how it ends.</p>
<p><button value="pass">Pass</button>
<button value="refuse">Be refused</button>
<button value="leave">Leave</button></p>
<script>
let token;
let retry;
const tell = (message) => parent.postMessage(message, location.origin);
async function finish(end) {
  const body = JSON.stringify({ token, end });
  const headers = { "Content-Type": "application/json" };
  const answer = await fetch("/identity-check", { method: "POST", headers, body });
  if (answer.status === 401) {
    retry = () => finish(end);
    return tell({ name: "expired" });
  }
  const { status, isSuccess } = await answer.json();
  tell({ name: "status", status });
  tell({ name: "end", status, isSuccess });
}
addEventListener("message", ({ origin, data }) => {
  if (origin !== location.origin) return;
  token = data.token;
  if (!token) return tell({ name: "end", status: "Failed", isSuccess: false });
  retry?.();
  retry = undefined;
});
for (const button of document.querySelectorAll("button")) {
  button.addEventListener("click", () => finish(button.value));
}
tell({ name: "ready" });
</script>`,
);

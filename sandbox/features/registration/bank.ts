/*
 * Plays the bank's part in a registration. The app first asks for a token, then opens the page at
 * "/" with it; the link there leads to "/identified", where the account is created and logged in.
 * The link back hands the app the new session's token and user id. The map of newcomers ties these
 * steps together.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import { lazy } from "../../lazy";
import { Refusal } from "../../Refusal";
import type { World } from "../../World";
import { webPage } from "../../webPage";

/** Registration through the player's bank: agreeing on the bank's page registers the player. */
export function bank(world: World) {
  const random = world.random("bank");
  /**
   * For each registration token, a function that registers the player and logs them in. Memoised, since
   * the page may load twice.
   */
  const newcomers = new Map<string, () => JsonObject>();

  // Runs the ordinary commands for registering and logging in over a connection of its own, so
  // both apply their usual checks. The connection is needed only until the login's reply is there.
  function openAccount(username: string): JsonObject {
    const connection = world.connect();
    const password = random.next().toString(36);
    const user_info = { username, password, first_name: "Noor", last_name: "Vermeel" };
    world.commands.get("register_user")!({ user_info }, connection);
    const login = world.commands.get("login")!({ username, password }, connection);
    connection.close();
    return login as JsonObject;
  }

  world.command("get_bluem_token", () => {
    const token = random.next().toString(36).slice(2);
    // Counts the tokens given out, not the accounts opened: the first is "noor", the next "noor1",
    // even if nobody used the first.
    const username = `noor${newcomers.size || ""}`;
    const login = lazy(() => openAccount(username));
    newcomers.set(token, login);
    return { details: { Token: token } };
  });

  const show = (path: string, page: (token: string, back: string) => string) =>
    world.route(
      "GET",
      path,
      ({ query }) => {
        const token = query.get("grevakToken") ?? "";
        const back = query.get("returnUrl") ?? "";
        if (!newcomers.has(token) || !URL.canParse(back)) {
          throw new Refusal(404, { message: "No such registration" });
        }
        return page(token, new URL(back).origin);
      },
      "onboarding",
    );

  show("/", (token, back) =>
    webPage(
      "Show your bank who you are",
      `<p>Your bank tells Rivolo your name and your age, and nothing else.</p>
<p><a href="/identified?grevakToken=${token}&amp;returnUrl=${back}">I’m Noor Vermeel</a></p>
<p><a href="${back}">Not now</a></p>`,
    ),
  );

  show("/identified", (token, back) => {
    const { auth_token, user_id } = newcomers.get(token)!();
    return webPage(
      "Welcome, Noor",
      `<p>Your account is open.</p>
<p><a href="${back}/?AuthToken=${auth_token}&amp;UserId=${user_id}">Go back to the app</a></p>`,
    );
  });
}

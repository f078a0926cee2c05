import { codes, Refusal } from "../Refusal";
import type { World } from "../World";
import { webPage } from "../webPage";

/** An external identity provider, which some brands use for login. This mock accepts everybody. */
export function nationalEid(world: World) {
  const given = new Set<string>();

  world.route("GET", "/eid", ({ query }) => {
    const back = query.get("redirect_uri") ?? "";
    // Any other redirect could send the player's code to a stranger.
    if (!/^dud:\/\/app\/mitid\/(?:login|registration)$/.test(back)) {
      throw new Refusal(400, { message: "No such way back" });
    }
    const code = `eid-${world.clock.now.toString(36)}-${given.size + 1}`;
    given.add(code);
    return page(`${back}?code=${code}`, `${back}?error=access_denied`);
  });

  const logIn = world.commands.get("login")!;
  world.command("login", (params, connection) => {
    const { mitid_code: code } = params;
    // Each code is valid for one login.
    if (code !== undefined && !given.delete(String(code))) {
      throw new Refusal(codes.invalidCredentials);
    }
    return logIn(params, connection);
  });
}

const page = (proven: string, refused: string) =>
  webPage(
    "Is it you?",
    `<p>Rivolo wants to know who you are.</p>
<p><a id="yes" href="${proven}">Yes, it's me</a></p>
<p><a id="no" href="${refused}">No</a></p>
<h2>In the browser preview</h2>
<p>A browser can't follow these links back to the app. Go on in the console of the app's page:</p>
<p><code>rivolo.openLink("${proven}")</code></p>`,
  );

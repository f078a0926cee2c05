import type { World } from "../World";
import { webPage } from "../webPage";
import { blog } from "./web/blog";
import { gameSite } from "./web/gameSite";
import { leagueCentre } from "./web/leagueCentre";
import { trespasser } from "./web/trespasser";

/** The pages of the partner's web site that the app shows, and the casino games' sites. */
export function web(world: World) {
  gameSite(world);
  blog(world);
  leagueCentre(world);
  trespasser(world);
  for (const [path, page] of Object.entries(pages)) world.route("GET", path, () => page);
}

const pages = {
  "/help": webPage(
    "Help centre",
    `<h2>Where is my deposit?</h2>
<p>Cards and wallets arrive at once. A bank transfer may take until the next working day.</p>
<h2>Why was my bet refused?</h2>
<p>The price had moved, or the market had closed. Nothing was taken from your balance.</p>
<h2>I forgot my password</h2>
<p>Choose “Forgot password” on the login page, and we send you a code.</p>
<h2>More</h2>
<p><a href="/safer-gambling">Safer gambling</a></p>
<p><a href="mailto:help@rivolo.example">help@rivolo.example</a></p>`,
  ),
  "/safer-gambling": webPage(
    "Safer gambling",
    `<p>Betting is a pastime, not an income. Set your limits before you start.</p>
<h2>Limits</h2>
<p>You decide how much you deposit, stake and lose in a day, a week or a month.</p>
<h2>A break</h2>
<p>Close your account for a day or for good. Nobody will ask you to come back.</p>
<p><a href="/help">Help centre</a></p>`,
  ),
  "/:language/we-care": webPage(
    "We care",
    `<p>A small part of each stake in the casino goes to a good cause. It costs you nothing.</p>
<h2>What came of it</h2>
<p>The youth club of Port Emberwick has a new roof, and its own football pitch.</p>`,
  ),
};

import type { World } from "../../World";
import { webPage } from "../../webPage";
import { inMarkup } from "../content/pictures";

/**
 * The partner's site where players of some brands request a bonus. It shows the username and id that the
 * app has put into the URL.
 */
export function bonusRequestSite(world: World) {
  const show = (username: string, id: string) =>
    webPage(
      "Ask for a bonus",
      `<p>You are <output>${inMarkup(username)}</output>, player <output>${inMarkup(id)}</output>.</p>
<p>We look at how you have played lately, and write to you within a day.</p>`,
    );
  for (const path of ["/", "/index.php"]) {
    world.route(
      "GET",
      path,
      ({ query }) =>
        show(query.get("username") ?? "", query.get("userid") ?? query.get("user_id") ?? ""),
      "bonus",
    );
  }
  world.route("GET", "/frame", ({ query }) => show("", query.get("code") ?? ""), "bonus");
}

import type { World } from "../World";
import { isWellKnown } from "./insights";
import { pitchScript } from "./match_pictures/pitchScript";

/**
 * Mocks of the two third-party services that animate live games: the first is a script for the app's own
 * page, the second a page. Both draw the same pitch.
 */
export function matchPictures(world: World) {
  const teamsOf = (id: unknown) =>
    [...world.sport.games]
      .find(({ item }) => item.id === Number(id))
      ?.teams.map(({ name }) => name);

  world.route("GET", "/match-animation/widgetloader.js", () => loaderScript);
  world.route("GET", "/match-animation/game.js", ({ query }) => {
    const id = Number(query.get("id"));
    const teams = isWellKnown(id) ? teamsOf(id) : undefined;
    return `SCAWp_show(${JSON.stringify(teams ?? null)});`;
  });
  world.route(
    "GET",
    "/match-visualization/:id",
    ({ query }) => `<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Match</title>
<style>html, body { height: 100%; margin: 0; overflow: hidden; }</style>
</head>
<body>
<script>
${pitchScript}
drawPitch(document.body, ${JSON.stringify(JSON.parse(query.get("teamNames") ?? "[]")).replaceAll("<", "\\u003c")});
</script>
</body>
</html>`,
  );
}

/**
 * The script of the first service. Until it has loaded, the app's page queues commands: `SCAW()` returns
 * them, such as "setMatchID" with the game's id.
 */
const loaderScript = `(() => {
${pitchScript}
const wishes = Object.fromEntries(SCAW());
const { s: { value: home } } = document.querySelector("script[s]").attributes;
window.SCAWp_show = (teams) => {
  if (!teams) return wishes.setSubscriberCallback({ type: "NO_ANIMATIONS" });
  const place = document.querySelector("sc-animation-component");
  place.style.cssText = "display: block; height: 100vh;";
  drawPitch(place, teams);
};
const ask = () =>
  document.head.append(
    Object.assign(document.createElement("script"), { src: home + "/game.js?id=" + wishes.setMatchID }),
  );
if (document.readyState === "loading") addEventListener("DOMContentLoaded", ask);
else ask();
})();`;

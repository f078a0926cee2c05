import type { World } from "../../World";
import { webPage } from "../../webPage";

/** A third-party site about competitions. It asks the app for the player, and shows whom it got. */
export function leagueCentre(world: World) {
  const show = (title: string, teams: readonly string[]) =>
    webPage(
      title,
      `<p><output>Waiting for the app…</output></p>
<table>${teams.map((team, place) => `<tr><td>${place + 1}</td><td>${team}</td><td>${55 - place * 4}</td></tr>`).join("")}</table>
<p><a href="/?page=deposit">Deposit</a></p>
<style>
table { width: 100%; border-collapse: collapse; }
td { padding: 10px 0; border-bottom: 1px solid #8886; }
td:last-child { text-align: end; font-weight: 600; }
</style>
<script>
addEventListener("message", ({ source, data }) => {
  if (source !== parent || !data.data) return;
  const { user_id: player } = data.data.authData || data.data;
  if (data.action === "setPreferences") return;
  document.querySelector("output").textContent = player ? "Your tips, player " + player : "Log in to tip";
});
const ready = { action: "appReady" };
parent.postMessage(ready, "*");
// On phones, the app injects a script that forwards the message above. It can't do that in a browser, so
// the page sends the forwarded message itself.
parent.postMessage(JSON.stringify({ name: "handleAppReady", value: null }), "*");
</script>`,
    );
  const pages: Readonly<Record<string, string>> = {
    1992: show("Matchday 25", [
      "Lindholm Athletic",
      "Velmora United",
      "Kestrel Vale",
      "Saltmarsh Town",
      "Northgate Rovers",
      "Port Hallow",
    ]),
    566: show("Quarter-finals", ["Velmora United", "Brackwater Rangers", "Port Hallow"]),
  };
  world.route(
    "GET",
    "/:language/",
    ({ query }) => pages[query.get("leagueCenterCompetitionId") ?? ""] ?? "",
    "league",
  );
}

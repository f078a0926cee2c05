import type { World } from "../../World";
import { webPage } from "../../webPage";

const picture = (name: string) => `<img src="/pictures/banners/eng/${name}" alt="">`;

const others = [
  ["net", "What a tie-break does to a price", "Tennis · 4 minutes"],
  ["track", "Reading a race card, line by line", "Racing · 6 minutes"],
  ["court", "Why big leads melt in the last quarter", "Basketball · 3 minutes"],
].map(
  ([name = "", title, about]) =>
    `<li>${picture(name)}<div><strong>${title}</strong><br><small>${about}</small></div></li>`,
);

export function blog(world: World) {
  world.route("GET", "/blog", () => page);
}

const page = webPage(
  "Five things to know before the cup final",
  `${picture("pitch")}
<p><small>Football · 13.03.2026</small></p>
<p>Lindholm lost only once at home this season. On Saturday they play away, against the best defence of the league.</p>
<p><a href="/en/sports/pre-match/Soccer">All games of the cup</a></p>
<ul>${others.join("")}</ul>
<style>
img { display: block; width: 100%; border-radius: 5px; }
p { margin-top: 8px; }
ul { margin: 0; padding: 0; list-style: none; }
li { display: flex; align-items: center; gap: 8px; padding: 8px 0; border-top: 1px solid #8886; }
li img { width: 112px; }
small { opacity: 0.7; }
</style>`,
);

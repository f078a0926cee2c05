import { Refusal } from "../../Refusal";
import type { World } from "../../World";
import { webPage } from "../../webPage";
import { playerOf } from "../players";

/** Short names of providers, used for virtual sports. */
const shortNames: Readonly<Record<string, string>> = { lpg: "brassgames", flg: "brassstudio" };

/** Odds formats by the number that the app sends. */
const oddsNames = ["decimal", "fractional", "American", "Hong Kong", "Malay", "Indonesian"];

export const findMaker = (name: string) => shortNames[name] ?? name;

/**
 * Complete products of third parties: sportsbooks with a login of their own, and a site for virtual
 * sports.
 */
export function casinoProducts(world: World) {
  const logins: string[] = [];

  world.command("pinnacle_login", ({ is_esport, odd_type }, connection) => {
    const player = playerOf(connection);
    const login = logins.push(String(player.profile.fields.name));
    const page = is_esport ? "esports" : "sport";
    return {
      details: {
        loginUrl: `http://${world.host}/pinnacle/${page}?login=${login}&odds=${odd_type}`,
      },
    };
  });
  world.route("GET", "/pinnacle/:page", ({ segments, query }) => {
    const name = logins[Number(query.get("login")) - 1];
    if (!name) throw new Refusal(401, { message: "This login has ended." });
    const title = segments.page === "esports" ? "Pinnacle e-sports" : "Pinnacle sports";
    const odds = oddsNames[Number(query.get("odds"))] ?? "decimal";
    return webPage(title, `<p>Logged in as ${name}, with ${odds} odds.</p>`);
  });

  world.route(
    "GET",
    "/",
    ({ query }) =>
      webPage(
        "Virtual Arena",
        `<p>Races and matches that nobody runs, every two minutes.</p>
<p>${query.get("token") ? "You play for money." : "You play for fun."}</p>
<p><a href="${encodeURI(query.get("deposit_url") ?? "")}">Deposit</a></p>`,
      ),
    "mvs",
  );
}

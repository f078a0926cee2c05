/*
 * Checks the URLs of the partner's sites by a round trip: `buildBonusRequestUrl` writes a player
 * into an address, and the simulated site in `World` has to read the same player back. Random
 * usernames cover the escaping, and fixed examples cover the brand that sends only an id and a
 * brand without a site.
 */
import { expect, test } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { World } from "../../../../sandbox/World";
import { buildBonusRequestUrl } from "./buildBonusRequestUrl";

const world = new World();

/** The player whom the partner's site recognises by this URL. */
function readPlayer(address: string) {
  const { host, pathname, search } = new URL(address);
  const page = world.routes.answer({ method: "GET", url: pathname + search, host });
  const shown = document.createElement("div");
  // Parsing the page as HTML turns escaped characters such as `&lt;` back into text. The `s` flag
  // lets the match run across line breaks, from the first output element to the last.
  shown.innerHTML = String(page?.body).match(/<output>.*<\/output>/s)?.[0] ?? "";
  const [username, id] = [...shown.querySelectorAll("output")].map((one) => one.textContent);
  return { username, id };
}

const sites = {
  pellavo: "https://bonus.brand.test/index.php?username=",
  pellavo_ke: "https://bonus.brand.test/index.php?username=",
  nalvori: "https://bonus.brand.test/?username=",
};

test("the partner's page reads each of 1,000 usernames as it is", () => {
  setSiteConfigJson({ partner: { base_url: { android: "brand.test" } } });
  const random = world.random("usernames");
  // Spreading splits by code points, so the emoji stays whole instead of becoming two invalid
  // halves. The last two entries are picked as units: left unescaped, they would decode to a space
  // or add a second `userid`.
  const signs = [..."anBet05 +&=#?%/\\;:,.'\"<>@_-~*()[]{}|^`$!äßёжم日€😀", "%20", "&userid=5#"];
  for (let left = 1000; left > 0; left -= 1) {
    const [brand, start] = random.pick(Object.entries(sites));
    setCurrentFlavor(brand);
    // Between 1 and 12 signs, so the username is never empty.
    const length = 1 + Math.floor(random.next() * 12);
    const username = Array.from({ length }, () => random.pick(signs)).join("");
    const player = { username, id: String(Math.floor(random.next() * 1e9)) };
    const address = buildBonusRequestUrl(player);
    expect(address.startsWith(start)).toBe(true);
    expect(readPlayer(address)).toEqual(player);
    // Some sites don't decode a plus as a space.
    expect(new URL(address).search).not.toContain("+");
  }
});

test("one site knows players by their id alone, and most brands have none", () => {
  setSiteConfigJson({ partner: { base_url: { android: "brand.test" } } });
  setCurrentFlavor("torbelan");
  expect(buildBonusRequestUrl({ username: "anna", id: "7" })).toBe(
    "https://bonus.brand.test/frame?code=7&site=torbelan&kzq=true&lang=en",
  );
  setCurrentFlavor("mirvanto");
  expect(buildBonusRequestUrl({ username: "anna", id: "7" })).toBe("");
});

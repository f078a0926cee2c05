import { Refusal } from "../Refusal";
import type { Feature } from "./allFeatures";

const medal = (color: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 16 16"><path d="M4 1h8l-2 6H6z" fill="#6B5C7F"/><circle cx="8" cy="10" r="5" fill="${color}"/></svg>`;

const colors = { Bronze: "#B4764A", Silver: "#A9B0BC", Gold: "#D3A43A" };

/** Three groups of three levels each. */
const groups = Object.entries(colors).map(([alias, levelColor], index) => ({
  id: index + 1,
  alias,
  order: index,
  title: alias,
  src: `/pictures/loyalty/${alias}`,
  levelColor,
  items: [1, 2, 3].map((step) => ({
    id: 3 * index + step,
    alias: String(step),
    order: step,
    minPoint: 1000 * (3 * index + step - 1),
    maxPoint: 1000 * (3 * index + step),
  })),
}));

export const loyalty: Feature = (world) => {
  const programme = "/api/public/v2/:language/partners/:partner/loyalty-program";
  world.route("GET", `${programme}/groups`, () => ({ data: groups }));
  world.route("GET", "/pictures/loyalty/:group", ({ segments: { group = "" } }) => {
    const found = groups.find(({ alias }) => alias === group);
    if (!found) throw new Refusal(404, { message: "No such picture" });
    return medal(found.levelColor);
  });
};

import type { ColorRole } from "@/core/theme/colorRoles";

const rolesBySport: Readonly<Record<number, ColorRole>> = {
  1: "sportColorFootball",
  2: "sportColorIceHockey",
  3: "sportColorBasketball",
  4: "sportColorTennis",
  5: "sportColorTennis",
  6: "sportColorAmericanFootball",
  11: "sportColorBaseball",
  19: "sportColorBaseball",
  22: "sportColorDarts",
  29: "sportColorTennis",
  36: "sportColorRugby",
  37: "sportColorRugby",
  95: "sportColorRugby",
};

/** The accent colour of a sport's icon; sports without one take the brand's. */
export const sportColor = (sportId: number): ColorRole => rolesBySport[sportId] ?? "mainColor";

/*
 * Builds the button lists behind the app's menus, in the language of the request. `menuOf` picks a
 * function from `menus` by name and calls it with the translator, so the texts are chosen anew for
 * each request. The functions assemble their buttons with `item`, which fills in the common
 * fields, and put a few malformed entries between the valid ones.
 */
import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { Say, Text } from "./languages";

/**
 * Marks buttons as new. Button 5 has a list in place of such an object.
 */
const newBadge = { class: "new" };

/** A menu's buttons, some of them invalid. */
export const menuOf = (menu: string, say: Say): readonly Json[] | undefined => menus[menu]?.(say);

/**
 * Functions rather than finished lists, for two reasons: the language is known only at the call,
 * and `item`, `rules`, `results` and `integration` are constants declared further down. Reading
 * them while this object is built would throw a ReferenceError.
 */
const menus: Readonly<Record<string, (say: Say) => readonly Json[]>> = {
  top: (say) => [
    item(9, "product", "jackpots", "Jackpots"),
    item(1, "product", "casino_tournaments", say(["Tournaments", "Turniere", "البطولات"]), {
      badge: newBadge,
    }),
    item(2, "product", "horse_racing_xqz", say(["Racing", "Rennen", "السباقات"])),
    { id: "broken", type: "url", value: 5 },
    item(
      3,
      "product",
      "wonder_wheel",
      say(["Wheel of the seven harbours", "Rad der sieben Häfen", "عجلة الموانئ السبعة"]),
    ),
    item(4, "product", "e_sports", say(["E-sports", "E-Sport", "الرياضات الإلكترونية"])),
    item(5, "product", "promotions", say(["Promotions", "Aktionen", "العروض"]), {
      badge: [{ title: 3 }],
    }),
    item(6, "hologram", "x", "Of a type to come"),
    item(7, "group", "", "Top carousel", {
      children: [
        item(71, "game", "401001", "Copper Comet"),
        item(72, "game", "401003", "Lantern Row", { badge: newBadge }),
        item(73, "content", "betting-rules", say(rules)),
        item(74, "url", "dud://app/results/", say(results)),
        integration,
      ],
    }),
  ],
  // Products for the app's side menu, which has no entries of its own for them.
  left_drawer: (say) => [
    item(11, "product", "horse_racing_xqz", say(["Racing", "Rennen", "السباقات"])),
    item(12, "product", "e_sports", say(["E-sports", "E-Sport", "الرياضات الإلكترونية"])),
  ],
  // Children aren't reserved for groups: button 22 is a product and has them too. `integration` is
  // the same object as in the top menu, so its id 8 occurs in both.
  games: (say) => [
    item(21, "product", "tv_games", say(["TV games", "TV-Spiele", "ألعاب التلفزيون"])),
    item(
      22,
      "product",
      "virtual_sports",
      say(["Virtual sports", "Virtueller Sport", "رياضات افتراضية"]),
      {
        children: [
          item(221, "game", "virtual_sports_xqz", "Arena"),
          item(222, "product", "virtual_sports_lig", "Brass Games"),
        ],
      },
    ),
    item(23, "product", "poker", say(["Poker", "Poker", "بوكر"])),
    item(24, "game", "401005", "Tin Harbor"),
    integration,
  ],
  sport: (say) => [
    item(31, "product", "sport_tournaments", say(["Tournaments", "Turniere", "البطولات"])),
    item(32, "product", "live_calendar", say(["Calendar", "Kalender", "التقويم"])),
  ],
  // The values of the content buttons are keys of `pages` in `pages.ts`. For a value without a
  // page there, `pageOf` returns undefined.
  information: (say) => [
    item(41, "content", "about-us", say(["About us", "Über uns", "من نحن"])),
    item(42, "group", "", say(["Rules", "Regeln", "القواعد"]), {
      children: [
        item(421, "content", "betting-rules", say(rules)),
        item(422, "content", "bonus-rules", say(["Bonus rules", "Bonusregeln", "قواعد المكافآت"])),
        item(
          423,
          "content",
          "terms",
          say(["Terms and conditions", "Geschäftsbedingungen", "الشروط والأحكام"]),
        ),
      ],
    }),
    item(43, "content", "privacy", say(["Privacy", "Datenschutz", "الخصوصية"])),
    item(
      44,
      "content",
      "safer-gambling",
      say(["Safer gambling", "Sicheres Spielen", "اللعب الآمن"]),
    ),
  ],
};

/**
 * Used by two menus, so that the button reads the same in both. Without the type `Text`, the array
 * would be a `string[]`, which `say` doesn't accept.
 */
const rules: Text = ["Betting rules", "Wettregeln", "قواعد المراهنة"];
const results: Text = ["Results", "Ergebnisse", "النتائج"];

/**
 * `rest` is spread last, so it can add fields such as `badge` and `children` or replace a default
 * such as `showTo`.
 */
const item = (
  id: number,
  type: string,
  value: string,
  title: string,
  rest: JsonObject = {},
): JsonObject => ({
  id,
  type,
  value,
  title,
  showTo: 0,
  depositType: 0,
  customProfileTypes: [],
  ...rest,
});

/** A third-party product, with the parameters for its URL. */
const integration = item(8, "Integration", "skyline", "Skyline", {
  productType: 2,
  productUrlType: 2,
  productUrl: "/skyline",
  productUrlSubdomain: "games",
  productParams: [
    { key: "lobby", value: "home" },
    "broken",
    { key: "lang", value: "{lang}" },
    { key: "token", value: "{access_token}" },
  ],
});

/*
 * Serves the loyalty programme: routes for levels, benefits and badge pictures, and commands for a
 * player's own standing and gifts. The routes answer the same whichever version the site has
 * enabled; get_loyalty_info alone asks levelsOf which one applies. Limits, rates and levels come
 * from the modules that exchange points and place players, so the numbers shown are the ones
 * applied.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import { Refusal } from "../../Refusal";
import type { World } from "../../World";
import { sayIn, type Text } from "../content/languages";
import { playerOf } from "../players";
import { conversionRates, exchangeLimits } from "./exchange";
import { findPlace, groups, type LevelName, levelNames, levelsOf, statuses } from "./ladder";

const star =
  "M24 15L26.4 20.8L32.6 21.2L27.8 25.2L29.3 31.3L24 28L18.7 31.3L20.2 25.2L15.4 21.2L21.6 20.8z";

/**
 * The colour goes into the markup unescaped, so pass only values from levelNames. The edge is 40%
 * opaque (hex 66 is 102 of 255) and lets the fill show through.
 */
const shield = (color: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48"><path d="M24 2l19 6v15c0 12-8 19-19 23C13 42 5 35 5 23V8z" fill="${color}" stroke="#0B071566" stroke-width="2"/><path d="${star}" fill="#FFFFFF"/></svg>`;

/**
 * Also called with ":name" to make the route's pattern, so the links in the lists and the route
 * that answers them stay in step.
 */
const pictureOf = (name: string) => `/pictures/loyalty/${name}`;

/**
 * The range uses level ids of version 2, which run from 1 to 15, not those of version 1, which
 * start at 101. A benefit from 10 to 15 thus begins at Platinum 10.
 */
interface Benefit {
  readonly title: Text;
  readonly description: Text;
  /**
   * Sent as an empty text when unset.
   */
  readonly info?: Text;
  /** Ids of the first and last level with this benefit. */
  readonly from: number;
  readonly to: number;
}

/**
 * A benefit's public id is its position here plus one, so inserting one in the middle renumbers
 * those after it.
 */
const benefits: readonly Benefit[] = [
  {
    title: [
      "Cashback of 8\u00a0% each week",
      "Jede Woche 8\u00a0% Cashback",
      "استرداد 8٪ كل أسبوع",
    ],
    description: [
      "<p>On slots &amp; live games, paid every Monday.</p>",
      "<p>Für Slots &amp; Live-Spiele, jeden Montag.</p>",
      "<p>على السلوتس والألعاب المباشرة، كل يوم اثنين.</p>",
    ],
    info: [
      "Bet & win: 5 points; weekly. There are no further conditions.",
      "Wetten & gewinnen: 5 Punkte; wöchentlich. Weitere Bedingungen gibt es nicht.",
      "راهن واربح: 5 نقاط أسبوعيًا. لا توجد شروط أخرى.",
    ],
    from: 4,
    to: 15,
  },
  {
    title: ["Withdrawals first", "Auszahlungen zuerst", "السحب أولًا"],
    description: [
      "Your requests are looked at before others, usually within the hour.",
      "Deine Aufträge kommen vor anderen an die Reihe, meist binnen einer Stunde.",
      "تُراجع طلباتك قبل غيرها، عادةً خلال ساعة.",
    ],
    from: 3,
    to: 15,
  },
  {
    title: ["A person who knows you", "Ein Mensch, der dich kennt", "شخص يعرفك"],
    description: [
      "One contact for everything, by chat and phone.",
      "Ein Kontakt für alles, per Chat und Telefon.",
      "جهة اتصال واحدة لكل شيء، بالدردشة والهاتف.",
    ],
    from: 10,
    to: 15,
  },
  // An editors' mistake: a benefit for a level that no longer exists.
  { title: ["Lost", "Verloren", "مفقود"], description: ["", "", ""], from: 99, to: 99 },
];

/**
 * The logo serves twice: as the name of the cover picture and as the gift's slug.
 */
const gifts = [
  { name: "Paper Lanterns, winter edition", logo: "lanterns", price: 150, giftsCount: 2 },
  { name: "Low Tide", logo: "tide", price: 400, giftsCount: 1 },
];

/** The programme's levels and benefits, and the player's place in it. */
export function programme(world: World) {
  const newer = "/api/public/v2/:language/partners/:partner/loyalty-program";
  // Level ids run on across groups while the order of items restarts in each: Gold holds ids 7 to
  // 9 with orders 1 to 3. The groups' own order starts at 0.
  world.route("GET", `${newer}/groups`, () => ({
    data: groups.map(({ id, name, levels }) => ({
      id,
      alias: name,
      order: id - 1,
      title: name,
      src: pictureOf(name),
      levelColor: levelNames[name],
      items: levels.map(({ id, minPoint, maxPoint }, index) => ({
        id,
        alias: String(id),
        order: index + 1,
        minPoint,
        maxPoint,
      })),
    })),
  }));
  world.route("GET", `${newer}/benefits`, ({ segments: { language } }) => {
    const say = sayIn(language);
    return {
      data: benefits.map(({ title, description, info, from, to }, index) => ({
        id: index + 1,
        title: say(title),
        description: say(description),
        info: info ? say(info) : "",
        lpMinId: from,
        lpMaxId: to,
        minOrder: from,
        maxOrder: to,
      })),
    };
  });
  // Only the alias is in lower case. The picture's path keeps the capital, because the route below
  // compares names exactly.
  world.route("GET", "/api/public/v1/:language/partners/:partner/loyalty-points", () => ({
    data: statuses.map(({ id, name, minPoint, maxPoint }) => ({
      id,
      alias: name.toLowerCase(),
      src: pictureOf(name),
      minPoint,
      maxPoint,
    })),
  }));
  world.route("GET", pictureOf(":name"), ({ segments: { name = "" } }) => {
    // Checks own keys only, so that an inherited name such as "toString" gets a 404 instead of a
    // broken shield.
    if (!Object.hasOwn(levelNames, name)) throw new Refusal(404, { message: "No such picture" });
    return shield(levelNames[name as LevelName]);
  });

  world.command("get_loyalty_info", (_params, connection) => {
    const player = playerOf(connection);
    // Has to run before the fields are read: after a switch of versions the profile still holds
    // the old level. With 6000 points, moving to version 2 turns id 103 into 7. Without a numeric
    // count of points, the profile stays as it is.
    findPlace(world, player);
    const { fields } = player.profile;
    const levels = levelsOf(world);
    return {
      details: {
        LoyaltyEarnedPoints: fields.loyalty_earned_points ?? 0,
        LoyaltyLastEarnedPoints: fields.loyalty_last_earned_points ?? 0,
        LoyaltyLevelId: fields.loyalty_level_id ?? 0,
        LoyaltyMinExchangePoints: exchangeLimits.min,
        LoyaltyMaxExchangePoints: exchangeLimits.max,
        LoyaltyPointUsagePeriod: 30,
        LoyaltyRates: Object.entries(conversionRates).map(
          ([CurrencyId, ConversionRate], Id): JsonObject => ({ Id, CurrencyId, ConversionRate }),
        ),
        LoyaltyLevels: levels.map(({ id, name, minPoint, maxPoint }) => ({
          Id: id,
          Name: name,
          MinPoint: minPoint,
          MaxPoint: maxPoint,
        })),
        // The lowest level has no bonus.
        LevelUpBonuses: levels.slice(1).map(({ id }) => ({
          LoyaltyLevelId: id,
          Amount: 5 * id,
          CurrencyId: fields.currency ?? "",
        })),
      },
    };
  });

  // One demo account has gifts, and the others get an empty list. The logos are full addresses
  // with the host, unlike the relative picture paths in the routes above.
  world.command("vimbo_get_user_pending_gifts", (_params, connection) => ({
    details: {
      Data: (playerOf(connection).username === "demo-loyal" ? gifts : []).map((gift) => ({
        ...gift,
        logo: `http://${world.host}/pictures/covers/${gift.logo}`,
        slug: gift.logo,
      })),
    },
  }));
}

/*
 * Publishes promotions in the language of the page and remembers which of them players have
 * joined. The HTTP routes read a fixed list and pass each entry through write, which picks the
 * texts and builds the markup. The commands keep a set of codes for each player. The two halves
 * meet in a promotion's code: the pages send it as optIn, and client_opt_in looks for it in the
 * same list.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { codes, Refusal } from "../../Refusal";
import type { HttpHandler } from "../../Routes";
import type { World } from "../../World";
import { codeOf, type Say, sayIn, type Text } from "../content/languages";
import type { MotifName } from "../content/motifs";
import { playerOf } from "../players";

/**
 * The texts come in three languages, in the fixed order English, German, Arabic.
 */
interface Promotion {
  readonly id: number;
  /**
   * Slugs from the list of categories below. They are plain strings, so the compiler doesn't
   * notice a misspelt one, and the promotion would be missing from its category.
   */
  readonly categories: readonly string[];
  readonly motif?: MotifName;
  /** Players must opt in with this code. */
  readonly code?: string;
  readonly title: Text;
  readonly text: Text;
  /**
   * Rows of a small table below the text. The name is translated, while the value is shown as it
   * stands in every language.
   */
  readonly facts?: readonly (readonly [name: Text, value: string])[];
  /** Ids of the player categories that can see it. Unset: all. */
  readonly profiles?: readonly number[];
}

/**
 * Slugs are compared exactly, with capitals and spaces, as in "New Players". The order here is
 * that of the answer.
 */
const categories: readonly (readonly [slug: string, title: Text])[] = [
  ["sport", ["Sport", "Sport", "الرياضة"]],
  ["casino", ["Casino", "Casino", "الكازينو"]],
  ["New Players", ["New players", "Neu hier", "لاعبون جدد"]],
  ["tournaments", ["Tournaments", "Turniere", "البطولات"]], // has no promotions
];

/**
 * Heading of the table of facts, shared by the promotions that have one.
 */
const counts: Text = ["What counts", "Was zählt", "ما يُحتسب"];
const stake: Text = ["Stake, at least", "Einsatz mindestens", "أقل رهان"];
const price: Text = [
  "Price of each game, at least",
  "Quote je Spiel mindestens",
  "أقل سعر لكل مباراة",
];
const gift: Text = ["Free bet, at most", "Gratiswette höchstens", "أعلى رهان مجاني"];

/**
 * Promotions are listed in this order. One with two categories is found under both, but appears
 * once when no category is asked for.
 */
const promotions: readonly Promotion[] = [
  {
    id: 501,
    categories: ["sport"],
    motif: "pitch",
    code: "THREE_GAMES",
    title: [
      "Three games, one free bet",
      "Drei Spiele, eine Gratiswette",
      "ثلاث مباريات ورهان مجاني",
    ],
    text: [
      "Combine three or more football games between Friday and Monday. If only one of them lets you down, you get your stake back as a free bet.",
      "Kombiniere von Freitag bis Montag drei oder mehr Fußballspiele. Enttäuscht dich nur eines davon, kommt dein Einsatz als Gratiswette zurück.",
      "اجمع ثلاث مباريات أو أكثر بين الجمعة والاثنين. إذا خذلتك مباراة واحدة فقط، يعود رهانك رهانًا مجانيًا.",
    ],
    facts: [
      [price, "1.40"],
      [stake, "5.00 €"],
      [gift, "25.00 €"],
    ],
  },
  {
    id: 502,
    categories: ["sport", "New Players"],
    motif: "ticket",
    code: "BRING_A_FRIEND",
    title: [
      "Bring a friend, and both of you get a free bet",
      "Bring einen Freund mit, und ihr bekommt beide eine Gratiswette",
      "ادعُ صديقًا ليحصل كلاكما على رهان مجاني",
    ],
    text: [
      "Send your link to somebody who likes sport. Their first bet brings a free bet to each of you.",
      "Schick deinen Link jemandem, der Sport mag. Die erste Wette bringt euch beiden eine Gratiswette.",
      "أرسل رابطك إلى من يحب الرياضة. أول رهان له يجلب لكل منكما رهانًا مجانيًا.",
    ],
    facts: [[gift, "10.00 €"]],
  },
  {
    id: 503,
    categories: ["sport"],
    motif: "court",
    title: [
      "Paid early when your team leads by 20",
      "Früher gewonnen mit 20 Punkten Vorsprung",
      "دفع مبكر عند التقدم بعشرين نقطة",
    ],
    text: [
      "Your basketball bet is paid as won as soon as your team is 20 points ahead. Nobody has to join.",
      "Liegt dein Team mit 20 Punkten vorn, zählt deine Basketballwette als gewonnen. Dafür musst du nichts tun.",
      "يُدفع رهانك على كرة السلة كأنه فائز فور تقدم فريقك بعشرين نقطة. لا حاجة للمشاركة.",
    ],
  },
  {
    id: 504,
    categories: ["casino"],
    motif: "lanterns",
    code: "LANTERN_WEEK",
    title: ["Lantern week", "Woche der Laternen", "أسبوع الفوانيس"],
    text: [
      "Each evening another game gives back a tenth of what it took.",
      "Jeden Abend gibt ein anderes Spiel ein Zehntel zurück.",
      "كل مساء تعيد لعبة أخرى عُشر ما أخذته.",
    ],
  },
  {
    id: 505,
    categories: ["casino"],
    code: "CLOSED",
    title: ["For players who are invited", "Für eingeladene Spieler", "للاعبين المدعوين"],
    text: ["By invitation only.", "Nur mit Einladung.", "بدعوة فقط."],
  },
  {
    id: 506,
    categories: ["sport", "casino"],
    motif: "wheel",
    title: ["The captain's wheel", "Das Rad des Kapitäns", "عجلة القبطان"],
    text: ["One free turn a day.", "Einmal am Tag kostenlos drehen.", "دورة مجانية كل يوم."],
    profiles: [7],
  },
];

/** Code of the promotion that refuses every opt-in. */
const closedCode = "CLOSED";

/** The editors' promotions, and players' opt-ins. */
export function promotionPages(world: World) {
  // The language decides which texts are sent. The partner is part of the path, but no handler
  // here reads it.
  const place = "/api/public/v1/:language/partners/:partner";
  const answer = (path: string, respond: HttpHandler) =>
    world.route("GET", `${place}/${path}`, respond);

  answer("categories/promotion", ({ segments }) => {
    const say = sayIn(segments.language);
    return { data: categories.map(([slug, title]) => ({ slug, title: say(title) })) };
  });

  answer("promotions/", ({ segments, query }) => {
    const say = sayIn(segments.language);
    const category = query.get("category");
    // An unknown category is an error, while a known one without promotions, such as
    // "tournaments", gets an empty list. An empty category in the query counts as unknown.
    if (category !== null && !categories.some(([slug]) => slug === category)) {
      throw new Refusal(404, { message: "Not found" });
    }
    // After the check above, a category can only be missing or known. If it's missing, everything
    // is listed.
    const found = promotions.filter((one) => !category || one.categories.includes(category));
    // Promotions for certain player categories are included for everybody. The answer only carries
    // their profiles, as customProfileTypes.
    return { data: found.map((promotion) => write(promotion, say)) };
  });

  answer("promotions/:id", ({ segments }) => {
    // The id in the path is text, so the number is converted for the comparison. "501" matches,
    // "0501" doesn't.
    const promotion = promotions.find(({ id }) => String(id) === segments.id);
    // Here a missing promotion is reported by a code in the answer, and not by a Refusal as in the
    // list.
    return promotion
      ? { code: 200, data: write(promotion, sayIn(segments.language)) }
      : { code: 404, data: null };
  });

  // Held by the player object, so opt-ins start out empty and vanish together with the player.
  const joined = new WeakMap<Player, ReadonlySet<string>>();
  // The empty set is only a fallback for reading and isn't stored. The commands below therefore
  // always set a new one.
  const codesOf = (player: Player): ReadonlySet<string> => joined.get(player) ?? new Set();

  world.command("get_player_opt_ins", (_params, connection) => ({
    details: [...codesOf(playerOf(connection))].map((Code) => ({ Code })),
  }));

  world.command("client_opt_in", ({ code }, connection) => {
    const player = playerOf(connection);
    // The closed code has to be ruled out separately, because it belongs to a listed promotion,
    // 505, and the search would find it.
    const isOpen = code !== closedCode && promotions.some((one) => one.code === code);
    if (!isOpen) throw new Refusal(codes.badRequest);
    // Joining twice succeeds and leaves a single entry, as a set holds a code once.
    joined.set(player, new Set([...codesOf(player), String(code)]));
    return { result: 0 };
  });

  world.command("client_opt_out", ({ code }, connection) => {
    const player = playerOf(connection);
    // Leaving a promotion that the player never joined changes nothing and still succeeds.
    joined.set(player, new Set([...codesOf(player)].filter((one) => one !== code)));
    return { result: 0 };
  });
}

/**
 * Turns a promotion into the answer's format in one language. A missing code becomes an empty
 * optIn, and missing facts become no rows.
 */
function write({ id, motif, code = "", title, text, facts = [], profiles }: Promotion, say: Say) {
  const rows = facts.map(
    ([name, value]) =>
      `<div style="display: flex; justify-content: space-between"><span style="opacity: 0.7">${say(name)}</span><strong>${value}</strong></div>`,
  );
  // The heading depends on the rows: promotion 501 gets it with three rows below, 503 is just a
  // paragraph. Without a motif, src stays undefined, so no picture address is made up for
  // promotion 505.
  const written: JsonObject = {
    id,
    optIn: code,
    title: say(title),
    content: `<p>${say(text)}</p>${rows.length > 0 ? `<h3>${say(counts)}</h3>` : ""}${rows.join("")}`,
    src: motif && `/pictures/banners/${codeOf(say)}/${motif}`,
    customProfileTypes: profiles,
  };
  return written;
}

/*
 * Builds the banner lists of the mock CMS for each request, in the language that `say` speaks.
 * `bannersOf` chooses a list by the name of its place, and the list's entries come mostly from
 * small helpers that fill in the picture's path. Game banners depend on the world's clock and
 * games, the others on fixed texts. The picture routes read `buttonWords` and `paymentWords` as
 * well, so a key there is also the last part of a picture's path.
 */
import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { Game } from "../../sport/Game";
import type { World } from "../../World";
import { codeOf, type Say, type Text } from "./languages";
import type { MotifName } from "./motifs";

// Values of `show_to` and `profile_status`.
const [players, guests] = [1, 2];
const [verified, unverified] = [1, 2];

/**
 * All banners for one place in the app, such as "casino_banners". The app chooses those for its player.
 */
export const bannersOf = (world: World, component: string, say: Say): readonly Json[] =>
  components[component]?.(world, say) ?? [];

/**
 * Each list is a function, for two reasons: language and games differ from request to request, and
 * the texts it uses are constants further down, which can't be read yet while this table is
 * created. A name that isn't here gives an empty list. Lists can contain null and entries that
 * lack usual fields such as `src`, so their readers have to expect both.
 */
const components: Readonly<Record<string, (world: World, say: Say) => readonly Json[]>> = {
  top_banners: (world, say) => [
    gameBanner(say, 101, "pitch", gameOf(world, 1)),
    { id: 102, title: "Broken", event_date: "on Saturday" },
    banner(say, 103, "ticket", say(firstBet.title), {
      content: say(firstBet.content),
      href: "dud://app/registration/",
      show_to: guests,
    }),
    banner(say, 104, "harbour", say(cashOut.title), {
      content: say(cashOut.content),
      href: "dud://app/my-bets/",
      show_to: players,
    }),
    banner(say, 105, "comet", say(comet.title), {
      content: say(comet.content),
      hrefType: "product",
      href: "casino_tournaments",
    }),
    { id: 106, title: "Broken", src_type: "video", src: "javascript:alert(1)" },
    gameBanner(say, 107, "net", gameOf(world, 4)),
    banner(say, 108, "kettle", say(proof.title), {
      content: say(proof.content),
      href: "dud://app/profile/documents/",
      show_to: players,
      profile_status: unverified,
    }),
    banner(say, 109, "lanterns", "Lantern Row", {
      content: say(newGame),
      hrefType: "game",
      href: "401003",
      profile_status: verified,
    }),
    null,
    gameBanner(say, 110, "court", gameOf(world, 2)),
  ],
  // One button is for players and the other for guests, so both can stand in the same list.
  top_menu_banners: (_world, say) => [
    buttonBanner(201, "friend", say, players),
    buttonBanner(203, "join", say, guests),
  ],
  sport_menu_banners: (_world, say) => [buttonBanner(202, "boosted", say)],
  casino_banners: (_world, say) => [
    banner(say, 301, "harbour", "Tin Harbor", {
      content: say(newGame),
      hrefType: "game",
      href: "401005",
    }),
    banner(say, 302, "comet", say(comet.title), {
      content: say(comet.content),
      hrefType: "product",
      href: "casino_tournaments",
    }),
    banner(say, 303, "tide", "Clockwork Tide", {
      content: say(newGame),
      hrefType: "game",
      href: "401007",
    }),
  ],
  live_casino_banners: (_world, say) => [
    banner(say, 311, "wheel", say(wheel.title), {
      content: say(wheel.content),
      hrefType: "product",
      href: "wonder_wheel",
    }),
    banner(say, 312, "lanterns", say(tables.title), {
      content: say(tables.content),
      href: "dud://app/casino/live/",
    }),
  ],
  // This banner has no `href`. Its content is a text in HTML that explains the offer.
  cash_back_out_banners: (_world, say) => [
    banner(say, 321, "tide", say(cashback.title), {
      content: say(cashback.content),
      show_to: players,
    }),
  ],
  deposit_banners: (_world, say) => [
    paymentBanner(331, "voucher", say),
    paymentBanner(332, "coins", say),
  ],
  withdraw_banners: (_world, say) => [paymentBanner(341, "quick", say)],
  // The games that the editors have picked for the sportsbook.
  "77": (world, say) => [
    gameBanner(say, 401, "pitch", gameOf(world, 1)),
    gameBanner(say, 402, "net", gameOf(world, 4)),
    gameBanner(say, 403, "court", gameOf(world, 2)),
    { ...banner(say, 404, "track", "Over long ago", {}), match_id: 999_999 },
  ],
};

/**
 * The picture depends on language and motif, not on the id, so banners with the same motif share
 * one. `rest` comes last and would replace a field of the same name. Fields that it leaves out,
 * such as `show_to`, are absent from the banner.
 */
const banner = (
  say: Say,
  id: number,
  motif: MotifName,
  title: string,
  rest: JsonObject,
): JsonObject => ({
  id,
  title,
  src: `/pictures/banners/${codeOf(say)}/${motif}`,
  ...rest,
});

/**
 * Without a game the result is null, which stays in the list as an entry. The title has one team
 * per line. The game's id appears as a number in `match_id` and as part of the link in `href`.
 */
function gameBanner(say: Say, id: number, motif: MotifName, game: Game | undefined): Json {
  if (!game) return null;
  const [home, away] = game.teams;
  const { id: gameId } = game.item.fields;
  return banner(say, id, motif, `${home.name}\n${away.name}`, {
    content: String(game.item.parent?.fields.name ?? ""),
    match_id: Number(gameId),
    event_date: localTime(game.kickOff),
    href: `dud://app/sport/game/${gameId}`,
  });
}

/**
 * Minimum time in ms until the kick-off of a game in a banner: the app caches banners for hours, and the
 * game shouldn't have started by then.
 */
const evening = 4 * 3_600_000;

/**
 * Finds a game for a banner, or undefined if the sport has no coming game. `sportId` is compared
 * with the id of the game's sport.
 */
function gameOf({ clock, sport }: World, sportId: number): Game | undefined {
  const coming = [...sport.games].filter((game) => game.sport.id === sportId && game.isComing);
  const later = coming.filter(({ kickOff }) => kickOff > clock.now + evening);
  // Prefers a game that starts at 15:00 local time or later, on whatever day, then any game beyond
  // the minimum time, then any coming one. At 10:00, with kick-offs at 12:00, 14:30 and 16:00, the
  // limit is 14:00 and the 16:00 game wins. Without it, 14:30 would be taken, and 12:00 only if it
  // were alone. Among equals, the order of the world's games decides.
  return later.find(({ kickOff }) => new Date(kickOff).getHours() >= 15) ?? later[0] ?? coming[0];
}

/** The CMS's date format, in local time: "2026-03-14 18:00:00". */
function localTime(time: number): string {
  // `toISOString` writes UTC, so the time is first shifted by the local offset. One hour east of
  // UTC the offset is -60 minutes, which adds an hour: 17:00 UTC becomes "18:00:00". The offset is
  // that of the given moment, so summer time is respected. The cut after 19 characters drops
  // milliseconds and the "Z".
  const date = new Date(time);
  return new Date(time - date.getTimezoneOffset() * 60_000)
    .toISOString()
    .slice(0, 19)
    .replace("T", " ");
}

/**
 * Texts stand in the order English, German, Arabic. `satisfies` checks the entries but keeps their
 * exact keys, from which `ButtonName` is derived, so a button banner can't name an entry that
 * doesn't exist.
 */
export const buttonWords = {
  friend: {
    motif: "ticket",
    text: ["Bring a friend", "Freunde werben", "ادعُ صديقًا"],
    href: "dud://app/bonuses/promo-code/",
  },
  join: {
    motif: "harbour",
    text: ["Come aboard", "An Bord kommen", "انضم إلينا"],
    href: "dud://app/registration/",
  },
  boosted: {
    motif: "comet",
    text: ["Boosted today", "Heute erhöht", "معزّزة اليوم"],
    href: "dud://app/sport/boosted-odds/",
  },
} satisfies Record<string, { motif: MotifName; text: Text; href: string }>;

export type ButtonName = keyof typeof buttonWords;

/**
 * Without `showTo` the banner gets 0, which is neither the value for players nor the one for
 * guests.
 */
const buttonBanner = (id: number, name: ButtonName, say: Say, showTo = 0): JsonObject => ({
  id,
  title: say(buttonWords[name].text),
  src: `/pictures/buttons/${codeOf(say)}/${name}`,
  href: buttonWords[name].href,
  show_to: showTo,
});

/**
 * The method goes into the link as it is, without encoding, so it has to consist of plain
 * characters. "deposit" and "salt" end the link with "page=deposit&selectedMethod=salt".
 */
const methodLink = (page: "deposit" | "withdraw", method: string) =>
  `dud://app/?profile=open&account=balance&page=${page}&selectedMethod=${method}`;

/** Payment banners. Their texts are drawn into the pictures. */
export const paymentWords = {
  voucher: {
    motif: "ticket",
    text: ["Vouchers from\nthe corner shop", "Gutscheine\nvom Kiosk", "قسائم من\nالمتجر القريب"],
    href: methodLink("deposit", "salt"),
  },
  coins: {
    motif: "comet",
    text: ["Coins are\nmoney, too", "Münzen sind\nauch Geld", "العملات\nنقود أيضًا"],
    href: methodLink("deposit", "tolvi"),
  },
  quick: {
    motif: "kettle",
    text: ["Yours within\nthe hour", "In einer Stunde\nbei dir", "يصلك المال\nخلال ساعة"],
    href: methodLink("withdraw", "velmo"),
  },
} satisfies Record<string, { motif: MotifName; text: Text; href: string }>;

/**
 * The title is the picture's text on one line: "Coins are\nmoney, too" becomes "Coins are money,
 * too". Only the first line break is replaced, so a text may have just one. The picture keeps the
 * break, because its route reads the text from the table itself.
 */
const paymentBanner = (id: number, name: keyof typeof paymentWords, say: Say): JsonObject => ({
  id,
  title: say(paymentWords[name].text).replace("\n", " "),
  src: `/pictures/payment_banners/${codeOf(say)}/${name}`,
  href: paymentWords[name].href,
});

interface Words {
  readonly title: Text;
  readonly content: Text;
}

const firstBet: Words = {
  title: [
    "Your first bet\ncounts twice",
    "Die erste Wette\nzählt doppelt",
    "رهانك الأول\nيُحتسب مرتين",
  ],
  content: ["New at Rivolo", "Neu bei Rivolo", "جديد في ريفولو"],
};
const cashOut: Words = {
  title: ["Leave while\nyou lead", "Aufhören, wenn\ndu führst", "انسحب وأنت\nفي الصدارة"],
  content: ["Cash-out on all games", "Cash-out bei allen Spielen", "سحب مبكر في كل المباريات"],
};
const comet: Words = {
  title: ["Every comet\ncounts twice", "Jeder Komet\nzählt doppelt", "كل مذنّب\nيُحتسب مرتين"],
  content: ["Saturday and Sunday", "Samstag und Sonntag", "السبت والأحد"],
};
const proof: Words = {
  title: ["Two photos,\nand you’re in", "Zwei Fotos,\nund fertig", "صورتان فقط\nوينتهي الأمر"],
  content: ["Prove who you are", "Identität bestätigen", "أكّد هويتك"],
};
const wheel: Words = {
  title: ["Wheel of the\nseven harbours", "Rad der\nsieben Häfen", "عجلة الموانئ\nالسبعة"],
  content: ["A spin every day", "Jeden Tag eine Drehung", "دورة كل يوم"],
};
const tables: Words = {
  title: [
    "Tables open\nall night",
    "Die Tische sind\ndie ganze Nacht offen",
    "الطاولات مفتوحة\nطوال الليل",
  ],
  content: ["Live casino", "Live-Casino", "كازينو مباشر"],
};
const cashback: Words = {
  title: ["Cashback", "Cashback", "استرداد نقدي"],
  content: [
    "<p>Every Monday you get back 10\u00a0% of what you lost on slots in the week before, up to 200 €.</p><p>It's real money: you can bet it or withdraw it at once. You have until Sunday to take it.</p>",
    "<p>Jeden Montag bekommst du 10\u00a0% von dem zurück, was du in der Woche davor an Slots verloren hast, höchstens 200 €.</p><p>Es ist echtes Geld: Du kannst es sofort setzen oder auszahlen. Du hast bis Sonntag Zeit.</p>",
    "<p>كل يوم اثنين تستردّ 10٪ مما خسرته في السلوتس خلال الأسبوع السابق، حتى 200 €.</p><p>إنه مال حقيقي: يمكنك المراهنة به أو سحبه فورًا. أمامك حتى الأحد لاستلامه.</p>",
  ],
};
/**
 * Shared by the banners for single casino games. Their titles are the games' names and aren't
 * translated, since the content test compares them with the names in the casino.
 */
const newGame: Text = ["New this week", "Neu in dieser Woche", "جديد هذا الأسبوع"];

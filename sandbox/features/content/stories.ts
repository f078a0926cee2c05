/*
 * Holds the app's stories in three languages and turns them into the list that it receives.
 * `storiesFor` sends a title, a picture address and the link of each story; the small text and the
 * one below aren't in that list. `findStory` returns the whole story for an id, with the words in
 * all languages. The address ends in the story's id, so that id is what ties the two functions
 * together.
 */
import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import { codeOf, type Say, type Text } from "./languages";
import type { MotifName } from "./motifs";

interface Story {
  /**
   * Must be unique across all groups, not only within its own, because `findStory` gets no group
   * and takes the first match. The ids here are the group's id followed by the position in it.
   */
  readonly id: number;
  /**
   * Can differ from the motif of the group, which is for the cover.
   */
  readonly motif: MotifName;
  readonly small: Text;
  /** "/" breaks the line. */
  readonly large: Text;
  readonly below: Text;
  /**
   * Spread into the story's entry after its other fields, so a key such as `title` would replace
   * the one there. Without a link, nothing is added. Links with an `hrefType` name a product or
   * game in `href`; those without it have an address inside the app.
   */
  readonly link?: JsonObject;
}

interface Group {
  /**
   * 6 and 7 are taken by the invalid groups that `storiesFor` appends.
   */
  readonly id: number;
  readonly title: Text;
  /**
   * A cover contains no text, so its address has no language, unlike those of the stories.
   */
  readonly motif: MotifName;
  readonly stories: readonly Story[];
}

/**
 * Values for `showTo` in links. The buttons in `menus.ts` have 0 there, and most stories leave the
 * field out.
 */
const [players, guests] = [1, 2];

/**
 * Use at most one "/" in each large text, since `storiesFor` replaces only the first with a space.
 * In German, story 11 gets the title "Jeder Komet zählt doppelt" and an address that ends in
 * `ger/11`. The order here is the order in the list.
 */
const groups: readonly Group[] = [
  {
    id: 1,
    title: ["Comet cup", "Kometen", "المذنّب"],
    motif: "comet",
    stories: [
      {
        id: 11,
        motif: "comet",
        small: ["Saturday and Sunday", "Samstag und Sonntag", "السبت والأحد"],
        large: ["Every comet/counts twice", "Jeder Komet/zählt doppelt", "كل مذنّب/يُحتسب مرتين"],
        below: ["Copper Comet Championship", "Copper Comet Championship", "بطولة المذنّب النحاسي"],
        link: { hrefType: "product", href: "casino_tournaments" },
      },
      {
        id: 12,
        motif: "wheel",
        small: ["A spin every day", "Jeden Tag eine Drehung", "دورة كل يوم"],
        large: ["Wheel of the/seven harbours", "Rad der/sieben Häfen", "عجلة الموانئ/السبعة"],
        below: [
          "For everyone who has played today",
          "Für alle, die heute gespielt haben",
          "لكل من لعب اليوم",
        ],
        link: { hrefType: "product", href: "wonder_wheel", showTo: players },
      },
    ],
  },
  {
    id: 2,
    title: ["Cup final", "Pokalfinale", "نهائي الكأس"],
    motif: "pitch",
    stories: [
      {
        id: 21,
        motif: "pitch",
        small: ["Who lifts the cup?", "Wer holt den Pokal?", "من يرفع الكأس؟"],
        large: [
          "Eleven friends,/one evening",
          "Elf Freunde,/ein Abend",
          "أحد عشر صديقًا/وأمسية واحدة",
        ],
        below: ["All markets are open", "Alle Märkte sind offen", "كل الأسواق مفتوحة"],
        link: { href: "dud://app/sport/prematch/" },
      },
      {
        id: 22,
        motif: "harbour",
        small: ["Cash-out", "Cash-out", "السحب المبكر"],
        large: ["Leave while/you lead", "Aufhören,/wenn du führst", "انسحب وأنت/في الصدارة"],
        below: [
          "In part, or the whole bet",
          "Einen Teil oder die ganze Wette",
          "جزء من الرهان أو كله",
        ],
        link: { href: "dud://app/my-bets/" },
      },
    ],
  },
  {
    id: 3,
    title: ["New games", "Neue Spiele", "ألعاب جديدة"],
    motif: "lanterns",
    stories: [
      {
        id: 31,
        motif: "lanterns",
        small: ["New this week", "Neu in dieser Woche", "جديد هذا الأسبوع"],
        large: ["Lantern Row", "Lantern Row", "Lantern Row"],
        below: ["Light all seven", "Zünd alle sieben an", "أضئ المصابيح السبعة"],
        link: { hrefType: "game", href: "401003" },
      },
      {
        id: 32,
        motif: "tide",
        small: ["New this week", "Neu in dieser Woche", "جديد هذا الأسبوع"],
        large: ["Clockwork Tide", "Clockwork Tide", "Clockwork Tide"],
        below: ["The tide brings them back", "Die Flut bringt sie zurück", "المدّ يعيدها"],
        link: { hrefType: "game", href: "401007" },
      },
    ],
  },
  {
    id: 4,
    title: ["First bet", "Erste Wette", "أول رهان"],
    motif: "ticket",
    stories: [
      {
        id: 41,
        motif: "ticket",
        small: ["New at Rivolo", "Neu bei Rivolo", "جديد في ريفولو"],
        large: [
          "Your first bet/counts twice",
          "Die erste Wette/zählt doppelt",
          "رهانك الأول/يُحتسب مرتين",
        ],
        below: ["Join in two minutes", "In zwei Minuten dabei", "انضم في دقيقتين"],
        link: { href: "dud://app/registration/", showTo: guests },
      },
    ],
  },
  {
    id: 5,
    title: ["Tea time", "Teezeit", "وقت الشاي"],
    motif: "kettle",
    stories: [
      {
        id: 51,
        motif: "kettle",
        small: ["Play safely", "Sicher spielen", "العب بأمان"],
        large: ["Put the/kettle on", "Erst mal/einen Tee", "حان وقت/الشاي"],
        below: ["Limits take a minute", "Limits dauern eine Minute", "الحدود تستغرق دقيقة"],
        link: { href: "dud://app/information/safer-gambling" },
      },
    ],
  },
];

/** All groups of stories with their covers, some of them invalid. */
export const storiesFor = (say: Say): readonly Json[] => [
  ...groups.map(({ id, title, motif, stories }) => ({
    id,
    title: say(title),
    src: `/pictures/covers/${motif}`,
    stories: stories.map((story) => ({
      id: story.id,
      title: say(story.large).replace("/", " "),
      src: `/pictures/stories/${codeOf(say)}/${story.id}`,
      ...story.link,
    })),
  })),
  { id: 6, title: "Without stories", stories: [] },
  { id: 7, title: "Broken", stories: [{ id: "seventy", src: "/pictures/covers/track" }, 7] },
  "broken",
];

/**
 * Returns undefined for unknown ids, which include those of the invalid entries in `storiesFor`,
 * as they aren't part of `groups`.
 */
export function findStory(id: number): Story | undefined {
  // The comparison is strict, so an id taken from an address must be turned into a number first.
  return groups.flatMap(({ stories }) => stories).find((story) => story.id === id);
}

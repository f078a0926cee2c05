/*
 * Turns the slug of an information page into a piece of HTML in the reader's language. `pageOf`
 * looks the slug up in `pages`, lets `say` choose from each text, and joins the picture, the main
 * text and the sections in that order. Texts go into the markup without escaping, so a "<" or "&"
 * in them would be read as HTML. Several slugs can lead to the same page object.
 */
import { helpPage } from "./helpPage";
import { codeOf, type Say, type Text } from "./languages";

/**
 * Shown as a checkbox with a title and one paragraph.
 */
interface Section {
  readonly title: Text;
  readonly text: Text;
}

/** An information page, with sections that expand at a tap. */
export interface Page {
  /**
   * The last part of a banner's address. The names used in this module are keys of `motifs`.
   */
  readonly picture?: string;
  readonly text: Text;
  /**
   * Without sections, the page ends after its main text.
   */
  readonly sections?: readonly Section[];
}

/**
 * A constant of its own because three slugs share it: a change here shows under all of them. It
 * has to stand above `pages`, which reads it while the module loads.
 */
const terms: Page = {
  text: [
    "These terms hold between you and Rivolo Isles Ltd from the day on which you join.",
    "Diese Bedingungen gelten zwischen dir und der Rivolo Isles Ltd vom Tag deiner Registrierung an.",
    "تسري هذه الشروط بينك وبين شركة ريفولو آيلز المحدودة من يوم انضمامك.",
  ],
  sections: [
    {
      title: ["Your account", "Dein Konto", "حسابك"],
      text: [
        "One person, one account. You are 18 or older, and what you tell us about yourself is true.",
        "Eine Person, ein Konto. Du bist mindestens 18 Jahre alt, und deine Angaben stimmen.",
        "شخص واحد وحساب واحد. عمرك 18 عامًا أو أكثر، وما تخبرنا به عن نفسك صحيح.",
      ],
    },
    {
      title: ["Your money", "Dein Geld", "أموالك"],
      text: [
        "What you deposit is kept apart from our own money. You can withdraw it at any time.",
        "Was du einzahlst, liegt getrennt von unserem Geld. Du kannst es jederzeit auszahlen.",
        "تُحفظ إيداعاتك منفصلة عن أموالنا، ويمكنك سحبها في أي وقت.",
      ],
    },
  ],
};

/**
 * Shared by two slugs, `privacy` and `privacy_policy`.
 */
const privacy: Page = {
  text: [
    "We keep what we need to run your account and what the law asks for, and nothing else.",
    "Wir speichern, was dein Konto braucht und was das Gesetz verlangt, sonst nichts.",
    "نحتفظ بما يحتاجه حسابك وما يطلبه القانون فقط.",
  ],
};

/**
 * Story 51 in `stories.ts` links to this page and has the same motif.
 */
const safety: Page = {
  picture: "kettle",
  text: [
    "Betting is a pastime, not an income. Set your limits before you start.",
    "Wetten ist ein Zeitvertreib, kein Einkommen. Setz deine Limits, bevor du beginnst.",
    "المراهنة تسلية وليست دخلًا. ضع حدودك قبل أن تبدأ.",
  ],
  sections: [
    {
      title: ["Take a break", "Pause machen", "خذ استراحة"],
      text: [
        "Close your account for a day or for good. Nobody will ask you to come back.",
        "Schließ dein Konto für einen Tag oder für immer. Niemand bittet dich zurück.",
        "أغلق حسابك ليوم أو للأبد. لن يطلب منك أحد العودة.",
      ],
    },
  ],
};

/**
 * The keys are the slugs as they are requested, some with hyphens and some with underscores. The
 * menus in `menus.ts` use several of them, so renaming a key here breaks the button that leads to
 * it.
 */
const pages: Readonly<Record<string, Page>> = {
  "about-us": {
    picture: "harbour",
    text: [
      "Rivolo is run from Port Emberwick, by forty people who check every price twice.",
      "Rivolo wird in Port Emberwick gemacht, von vierzig Leuten, die jede Quote zweimal prüfen.",
      "تُدار ريفولو من ميناء إمبرويك على يد أربعين شخصًا يتحققون من كل سعر مرتين.",
    ],
  },
  "betting-rules": {
    picture: "pitch",
    text: [
      "Bets are settled by the result at the end of regular time, unless the market says otherwise.",
      "Wetten zählen nach dem Ergebnis der regulären Spielzeit, wenn der Markt nichts anderes sagt.",
      "تُحسم الرهانات بنتيجة الوقت الأصلي ما لم يذكر السوق غير ذلك.",
    ],
    sections: [
      {
        title: ["A game is called off", "Ein Spiel fällt aus", "إلغاء مباراة"],
        text: [
          "If it isn’t played within 48 hours, your stake comes back.",
          "Wird es nicht binnen 48 Stunden gespielt, bekommst du deinen Einsatz zurück.",
          "إذا لم تُلعب خلال 48 ساعة، يعود إليك رهانك.",
        ],
      },
      {
        title: ["A price was wrong", "Eine Quote war falsch", "سعر خاطئ"],
        text: [
          "An obvious mistake is settled at the right price of that moment.",
          "Ein offensichtlicher Fehler wird zur richtigen Quote des Augenblicks abgerechnet.",
          "يُحسم الخطأ الواضح بالسعر الصحيح في تلك اللحظة.",
        ],
      },
    ],
  },
  "bonus-rules": {
    picture: "ticket",
    text: [
      "A bonus is yours once you have staked it as often as its terms say.",
      "Ein Bonus gehört dir, sobald du ihn so oft gesetzt hast, wie seine Bedingungen sagen.",
      "تصبح المكافأة لك بعد أن تراهن بها بعدد المرات المذكور في شروطها.",
    ],
  },
  help: helpPage,
  "safer-gambling": safety,
  terms,
  "general-terms-and-conditions": terms,
  terms_and_conditions: terms,
  privacy,
  privacy_policy: privacy,
  aml_policy: {
    text: [
      "We ask who you are and, for large sums, where they come from. The law wants us to.",
      "Wir fragen, wer du bist, und bei großen Beträgen, woher sie stammen. Das Gesetz verlangt es.",
      "نسأل من أنت، وعن مصدر المبالغ الكبيرة، لأن القانون يطلب ذلك.",
    ],
  },
};

/** Returns a page's HTML. Its pictures are loaded from `host`. */
export function pageOf(slug: string, say: Say, host: string): string | undefined {
  // A plain lookup would also find what objects inherit. For the slug "toString" it would return a
  // function, which has no `text`, and `say` would then throw instead of the page counting as
  // unknown.
  const page = Object.hasOwn(pages, slug) ? pages[slug] : undefined;
  if (!page) return undefined;
  // The address contains the language because banners are mirrored for Arabic. `codeOf` reduces
  // the codes to three: "about-us" ends in `ger/harbour` for both "de" and "ger". The image has a
  // full address with the host, so it doesn't depend on where the HTML is shown.
  const picture =
    page.picture &&
    `<img src="http://${host}/pictures/banners/${codeOf(say)}/${page.picture}" alt="">`;
  // The checkbox holds whether a section is open. This markup has no script or styles, so its
  // class names must match those of whatever displays it.
  const sections = (page.sections ?? []).map(
    ({ title, text }) =>
      `<div class="spoiler"><input type="checkbox"><div class="spoiler-title"><span class="hide-icon"></span><strong>${say(title)}</strong></div><div class="spoiler-content"><p>${say(text)}</p></div></div>`,
  );
  // `picture` is undefined for pages without one, and the template would print that word.
  return `${picture ?? ""}<p>${say(page.text)}</p>${sections.join("")}`;
}

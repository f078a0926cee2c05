import type { Page } from "./pages";

/** Frequent questions, with a link to the live chat. */
export const helpPage: Page = {
  text: [
    'Most answers stand below. If yours isn’t there, <a href="?action=openLiveChat">ask us</a>, day and night.',
    'Die meisten Antworten stehen unten. Fehlt deine, <a href="?action=openLiveChat">frag uns</a>, Tag und Nacht.',
    'معظم الإجابات أدناه. إن لم تجد جوابك، <a href="?action=openLiveChat">فاسألنا</a> ليلًا ونهارًا.',
  ],
  sections: [
    {
      title: [
        "When does my withdrawal arrive?",
        "Wann kommt meine Auszahlung an?",
        "متى يصل سحبي؟",
      ],
      text: [
        "We send it within a day. Your bank then needs up to two days.",
        "Wir senden sie binnen eines Tages. Deine Bank braucht dann bis zu zwei Tage.",
        "نرسله خلال يوم، ثم يحتاج مصرفك إلى يومين على الأكثر.",
      ],
    },
    {
      title: [
        "Why was my deposit refused?",
        "Warum wurde meine Einzahlung abgelehnt?",
        "لماذا رُفض إيداعي؟",
      ],
      text: [
        "Ask the bank of your card: it decides. Nothing was taken from you.",
        "Frag die Bank deiner Karte: Sie entscheidet. Es wurde nichts abgebucht.",
        "اسأل مصرف بطاقتك فهو من يقرر. لم يُخصم منك شيء.",
      ],
    },
    {
      title: [
        "A game was moved. What about my bet?",
        "Ein Spiel wurde verlegt. Was wird aus meiner Wette?",
        "تأجلت مباراة. ماذا عن رهاني؟",
      ],
      text: [
        "It stands for 48 hours. After that, your stake comes back.",
        "Sie gilt noch 48 Stunden. Danach bekommst du deinen Einsatz zurück.",
        "يبقى قائمًا 48 ساعة، ثم يعود إليك رهانك.",
      ],
    },
    {
      title: ["I want to take a break", "Ich möchte eine Pause machen", "أريد أن آخذ استراحة"],
      text: [
        'You choose how long. <a href="?action=startSelfExclusion">Begin here</a>.',
        'Du bestimmst, wie lange. <a href="?action=startSelfExclusion">Hier beginnen</a>.',
        'أنت تختار المدة. <a href="?action=startSelfExclusion">ابدأ هنا</a>.',
      ],
    },
  ],
};

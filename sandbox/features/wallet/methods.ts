/*
 * Holds the catalog of payment methods and turns it into what the backend sends: descriptions,
 * forms, taxes, logos and the ids usable in each direction. The form builders take a `say`
 * function that picks one language from a text, so the catalog itself stays free of any player's
 * language. `walletMethods` registers the routes and commands, while `findMethod` and `formOf`
 * serve code that handles a single payment. Whether a method has `deposit` or `withdrawal` bounds
 * decides which directions it's offered for.
 */
import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import { Refusal } from "../../Refusal";
import type { World } from "../../World";
import { type Say, sayIn, type Text } from "../content/languages";
import { drawPaymentLogo } from "./logos";

/** How the backend answers a deposit with this method. */
export type PaymentAnswer =
  | "page" // the provider's page, by GET
  | "posted page" // the provider's page, by POST
  | "outside browser"
  | "more fields"
  | "pending"
  | "done at once"
  | "refused";

export interface PaymentMethod {
  readonly id: number;
  /**
   * Key of the method's logo in logos.ts and last part of its picture's URL, so a new method needs
   * an entry there or its picture answers 404.
   */
  readonly name: string;
  readonly title: Text;
  /**
   * Withdrawals read this too, but there just "pending" makes a difference to the reply.
   */
  readonly answer: PaymentAnswer;
  /** Position among the app's groups: 1 is cards, 2 wallets, 3 vouchers … */
  readonly group: number;
  /** Limits, the same in each currency. */
  readonly deposit?: Bounds;
  /**
   * Without it the method can't pay out: its id is left out of the withdrawal list, and
   * `withdraw_v2` refuses it.
   */
  readonly withdrawal?: Bounds & { readonly time: Text; readonly text: Text };
  /**
   * Display text for the deposit fee. It isn't used in calculations here, and the withdrawal fees
   * are a separate table in withdrawal.ts.
   */
  readonly fee?: string;
  /** Tax on deposits and withdrawals, the same in each currency. */
  readonly taxPercent?: number;
  /** What players read about deposits with this method. */
  readonly text: Text;
  /**
   * Sent to the app as `hasDudShops`, with false when unset.
   */
  readonly hasShops?: boolean;
  /** The form's fields depend on the player's saved cards and accounts. */
  readonly isSaveable?: boolean;
  /**
   * Extra fields between the amount and the button. A method without this function gets none.
   */
  readonly fields?: (
    say: Say,
    cards: readonly string[],
    direction: Direction,
  ) => readonly JsonObject[];
}

/**
 * These values also index `paymentText` in `formOf`. The property of a method is called
 * `withdrawal`, not `withdraw`, so a direction can't be used to look up its bounds.
 */
type Direction = "deposit" | "withdraw";

/**
 * Both ends are allowed amounts: a withdrawal of exactly the minimum or maximum passes the check
 * in `withdraw_v2`.
 */
interface Bounds {
  readonly minimum: number;
  /** Unset: no limit. */
  readonly maximum?: number;
}

/**
 * `rest` is spread last, so a caller can override the defaults, as the checkbox and the button do
 * with `required: false`.
 */
const field = (name: string, type: string, label: string, rest: JsonObject = {}): JsonObject => ({
  name,
  type,
  label,
  required: true,
  ...rest,
});

/**
 * The pattern allows spaces because the mask puts them into the value. After the two letters and
 * two digits, a full mask leaves 23 characters, 18 digits and 5 spaces, which is within the 10 to
 * 30 that the pattern accepts.
 */
const iban = (say: Say) =>
  field("iban", "text", say(["Account number (IBAN)", "Kontonummer (IBAN)", "رقم الحساب (IBAN)"]), {
    mask: "UU99 9999 9999 9999 9999 99",
    rules: { pattern: { default: { regexp: "^[A-Z]{2}\\d{2}[\\d ]{10,30}$" } } },
  });

/**
 * Read-only, with the profile's name as the source of its value, so the player isn't meant to type
 * another holder.
 */
const holder = (say: Say) =>
  field("holder", "text", say(["Account holder", "Kontoinhaber", "صاحب الحساب"]), {
    readOnly: true,
    customAttrs: { prefillFromProfile: "name" },
  });

/** The voucher's number, which the provider asks for in a second step. */
export const voucherFields = (say: Say): readonly JsonObject[] => [
  field("pin", "text", say(["Voucher number", "Gutscheinnummer", "رقم القسيمة"]), {
    mask: "9999-9999",
    rules: { pattern: { default: { regexp: "^\\d{4}-\\d{4}$" } } },
  }),
];

/**
 * Texts hold English, German and Arabic in this order, and some callers take index 0 directly to
 * get the English one.
 */
const soon: Text = ["within an hour", "innerhalb einer Stunde", "خلال ساعة"];
const nextDay: Text = ["within 24 hours", "innerhalb von 24 Stunden", "خلال 24 ساعة"];
const daysLater: Text = ["up to 3 working days", "bis zu 3 Werktage", "حتى 3 أيام عمل"];

const transferred: Text = [
  "We transfer the money to this account.",
  "Wir überweisen das Geld auf dieses Konto.",
  "نحوّل المال إلى هذا الحساب.",
];

/** Deposits offer saved cards and a new one; withdrawals only go to saved ones. */
function cardFields(
  say: Say,
  cards: readonly string[],
  direction: Direction,
): readonly JsonObject[] {
  // The card's text serves as both value and label, so the form sends back the same string that
  // the player saw.
  const known = cards.map((card): JsonObject => ({ value: card, label: card }));
  const other = { value: "new", label: say(["Another card", "Andere Karte", "بطاقة أخرى"]) };
  const isDeposit = direction === "deposit";
  // "new" exists for deposits alone, and the condition on the checkbox below relies on this exact
  // value.
  const options = isDeposit ? [...known, other] : known;
  const choice = field("card", "select", say(["Card", "Karte", "البطاقة"]), { options });
  const remember = say(["Remember this card", "Diese Karte merken", "تذكّر هذه البطاقة"]);
  // With saved cards, the checkbox appears once "new" is chosen. Without them there's no select
  // field to depend on, so the condition is left out and the checkbox shows at once.
  const showOn = known.length > 0 ? { showOn: { card: ["new"] } } : {};
  // A deposit without saved cards gets just the checkbox, and with them the select as well. A
  // withdrawal gets the select, or no field at all if nothing is saved.
  return [
    ...(known.length > 0 ? [choice] : []),
    ...(isDeposit ? [field("keep", "checkbox", remember, { required: false, ...showOn })] : []),
  ];
}

/**
 * At least one method for each `PaymentAnswer`. Which ones open in an external browser is in the site's
 * configuration.
 */
export const paymentMethods: readonly PaymentMethod[] = [
  {
    id: 47,
    name: "card",
    title: ["Credit or debit card", "Kredit- oder Debitkarte", "بطاقة ائتمان أو خصم"],
    answer: "posted page",
    group: 1,
    deposit: { minimum: 10, maximum: 5000 },
    withdrawal: {
      minimum: 20,
      maximum: 1000,
      time: daysLater,
      text: [
        "The money goes back to your card.",
        "Das Geld geht zurück auf deine Karte.",
        "يعود المال إلى بطاقتك.",
      ],
    },
    text: [
      "Your bank may ask you to confirm. The money is there at once.",
      "Deine Bank fragt vielleicht nach. Das Geld ist sofort da.",
      "قد يطلب منك البنك التأكيد. يصل المال فورًا.",
    ],
    isSaveable: true,
    fields: cardFields,
  },
  {
    id: 67,
    name: "velmo",
    title: ["Velmo Wallet", "Velmo Wallet", "محفظة فيلمو"],
    answer: "page",
    group: 2,
    deposit: { minimum: 5, maximum: 2000 },
    withdrawal: {
      minimum: 10,
      maximum: 2000,
      time: soon,
      text: [
        "The money goes to your own Velmo account.",
        "Das Geld geht auf dein eigenes Velmo-Konto.",
        "يصل المال إلى حسابك في فيلمو.",
      ],
    },
    text: [
      "You pay on Velmo’s page and come back here.",
      "Du zahlst auf der Seite von Velmo und kommst hierher zurück.",
      "تدفع على صفحة فيلمو ثم تعود إلى هنا.",
    ],
    isSaveable: true,
    // `cards` is ignored here: the email comes from the profile, in both directions.
    fields: (say) => [
      field("email", "email", say(["Velmo email", "Velmo-E-Mail", "بريد فيلمو"]), {
        customAttrs: { prefillFromProfile: "email" },
      }),
    ],
  },
  {
    id: 68,
    name: "orrin",
    title: [
      "Orrin Bank, instant transfer",
      "Orrin Bank, Sofortüberweisung",
      "بنك أورين، تحويل فوري",
    ],
    answer: "outside browser",
    group: 5,
    deposit: { minimum: 20 },
    withdrawal: { minimum: 20, maximum: 5000, time: nextDay, text: transferred },
    text: [
      "Your bank’s own page opens in the browser.",
      "Die Seite deiner Bank öffnet sich im Browser.",
      "تُفتح صفحة البنك في المتصفح.",
    ],
    fields: (say) => [iban(say), holder(say)],
  },
  {
    id: 70,
    name: "salt",
    title: ["Saltbox voucher", "Saltbox-Gutschein", "قسيمة سولت بوكس"],
    answer: "more fields",
    group: 3,
    deposit: { minimum: 10, maximum: 250 },
    fee: "2 %",
    text: [
      "Shops and petrol stations sell these vouchers.",
      "Diese Gutscheine gibt es in Geschäften und an Tankstellen.",
      "تُباع هذه القسائم في المتاجر ومحطات الوقود.",
    ],
  },
  {
    id: 366,
    name: "savings",
    title: [
      "Savings Banks of Upper Saltmarsh and the Northern Isles",
      "Sparkassen von Upper Saltmarsh und den Nördlichen Inseln",
      "بنوك الادخار في أبر سولتمارش والجزر الشمالية",
    ],
    answer: "pending",
    group: 5,
    deposit: { minimum: 50, maximum: 10000 },
    withdrawal: { minimum: 50, time: daysLater, text: transferred },
    text: [
      "A transfer takes up to two hours.",
      "Eine Überweisung dauert bis zu zwei Stunden.",
      "يستغرق التحويل ما يصل إلى ساعتين.",
    ],
    fields: (say) => [iban(say), holder(say)],
  },
  {
    id: 367,
    name: "kiosk",
    title: ["Cash at the kiosk", "Bar am Kiosk", "نقدًا في الكشك"],
    answer: "pending",
    group: 9,
    deposit: { minimum: 10, maximum: 500 },
    withdrawal: {
      minimum: 20,
      maximum: 500,
      time: nextDay,
      text: [
        "Show your player number at the counter, and take the money with you.",
        "Zeig an der Kasse deine Spielernummer und nimm das Geld mit.",
        "أظهر رقم اللاعب عند الكاونتر وخذ المال معك.",
      ],
    },
    text: [
      "Show your player number at the counter.",
      "Zeig an der Kasse deine Spielernummer.",
      "أظهر رقم اللاعب عند الكاونتر.",
    ],
    hasShops: true,
  },
  {
    id: 373,
    name: "kite",
    title: [
      "Kite Mobile, with your phone bill",
      "Kite Mobile, mit der Telefonrechnung",
      "كايت موبايل، مع فاتورة هاتفك",
    ],
    answer: "refused",
    group: 8,
    deposit: { minimum: 5, maximum: 50 },
    fee: "10 %",
    text: [
      "It’s on your next bill.",
      "Es steht auf deiner nächsten Rechnung.",
      "يُضاف المبلغ إلى فاتورتك القادمة.",
    ],
  },
  {
    id: 706,
    name: "tolvi",
    title: ["Tolvi coins", "Tolvi-Münzen", "عملات تولفي"],
    answer: "done at once",
    group: 4,
    deposit: { minimum: 20, maximum: 5000 },
    withdrawal: {
      minimum: 20,
      maximum: 5000,
      time: soon,
      text: [
        "Your money becomes coins at today’s rate.",
        "Dein Geld wird zum heutigen Kurs in Münzen getauscht.",
        "يُحوَّل مالك إلى عملات بسعر اليوم.",
      ],
    },
    taxPercent: 2,
    text: [
      "Coins you hold with us are changed at today’s rate.",
      "Deine Münzen bei uns werden zum heutigen Kurs getauscht.",
      "تُحوَّل عملاتك لدينا بسعر اليوم.",
    ],
  },
];

/**
 * Ids may arrive as numbers or as text: 47 and "47" find the same method. A missing id becomes
 * NaN, which equals nothing, so the result is undefined.
 */
export const findMethod = (id: Json | undefined): PaymentMethod | undefined =>
  paymentMethods.find((method) => method.id === Number(id));

/**
 * The keys "deposit" and "withdraw" must match `Direction`, since `formOf` picks the button's
 * label by it.
 */
export const paymentText: Readonly<Record<"amount" | "deposit" | "withdraw", Text>> = {
  amount: ["Amount", "Betrag", "المبلغ"],
  deposit: ["Deposit", "Einzahlen", "إيداع"],
  withdraw: ["Withdraw", "Auszahlen", "سحب"],
};

/**
 * `each` repeats limits, taxes and quick amounts for these codes, so a currency missing here gets
 * none of them.
 */
const currencies = ["EUR", "USD", "GBP", "KZQ"];

/**
 * Gives every currency the same value: `each(2)` is 2 for EUR, USD, GBP and KZQ. An array or
 * object is shared between the currencies, not copied, so changing it for one would change it for
 * all.
 */
const each = (value: Json): JsonObject =>
  Object.fromEntries(currencies.map((currency) => [currency, value]));

/** The complete form: the amount, the method's own fields, then the button. */
export function formOf(
  { fields = () => [] }: PaymentMethod,
  direction: Direction,
  say: Say,
  cards: readonly string[] = [],
): readonly JsonObject[] {
  // The buttons for quick amounts are the same for every method and ignore its bounds. For
  // example, 500 is offered even where the maximum is 50.
  const amounts = each(direction === "deposit" ? [20, 50, 100, 200, 500] : [50, 100, 200]);
  return [
    field("amount", "number", say(paymentText.amount)),
    field("quick", "custom", "", {
      required: false,
      props: { amounts, hasClearButton: direction === "deposit" },
    }),
    ...fields(say, cards, direction),
    field("submit", "submit", say(paymentText[direction]), { required: false }),
  ];
}

/**
 * An unset amount defaults to infinity and so reads "No Limit". Orrin's deposit has a minimum of
 * 20 and no maximum, which gives "20" and "No Limit". A method without withdrawals gets "No Limit"
 * for both of its withdrawal bounds.
 */
const limit = (amount = Number.POSITIVE_INFINITY) =>
  Number.isFinite(amount) ? String(amount) : "No Limit";

/**
 * The forms are built without saved cards, so the description is the same for all players and
 * varies with the language alone. A card's deposit form therefore has the checkbox here but no
 * select. The withdrawal text falls back to the deposit text for methods that can't pay out.
 */
function describe(method: PaymentMethod, order: number, say: Say): JsonObject {
  const { id, name, deposit, withdrawal, text } = method;
  return {
    paymentId: id,
    src: `/pictures/payments/${name}`,
    name,
    order,
    paymentGroup: method.group,
    hasDudShops: method.hasShops ?? false,
    cryptoPayment: method.group === 4,
    depositSaveable: method.isSaveable ?? false,
    withdrawSaveable: method.isSaveable ?? false,
    translations: {
      default: {
        displayName: say(method.title),
        deposit: say(text),
        withdraw: say(withdrawal?.text ?? text),
      },
    },
    info: each({
      minDeposit: limit(deposit?.minimum),
      maxDeposit: limit(deposit?.maximum),
      depositFee: method.fee ?? "0",
      minWithdraw: limit(withdrawal?.minimum),
      maxWithdraw: limit(withdrawal?.maximum),
      withdrawProcessTime: withdrawal ? say(withdrawal.time) : "0",
    }),
    depositFormFields: formOf(method, "deposit", say),
    withdrawFormFields: formOf(method, "withdraw", say),
    depositProducts: ["sport", "casino"],
    withdrawProducts: ["sport", "casino"],
  };
}

/** Taxes in the format of the editors' settings, for deposits and withdrawals. */
export const paymentTaxes = paymentMethods.flatMap(({ id, taxPercent }) =>
  taxPercent ? [{ id, taxes: each(taxPercent) }] : [],
);

/** The editors' descriptions of payment methods, and which of them a player can use. */
export function walletMethods(world: World) {
  // The position in `paymentMethods` becomes the `order` in the answer, so moving an entry in the
  // catalog changes the order sent to the app.
  world.route("GET", "/api/public/v1/:language/partners/:partner/payments", ({ segments }) =>
    paymentMethods.map((method, order) => describe(method, order, sayIn(segments.language))),
  );
  // Serves the URLs that `describe` and siteProviders.ts put into `src`.
  world.route("GET", "/pictures/payments/:name", ({ segments }) => {
    const logo = drawPaymentLogo(segments.name);
    if (!logo) throw new Refusal(404, { message: "Not found" });
    return logo;
  });

  // Offering a method depends on its bounds being present. Salt and Kite have no withdrawal
  // bounds, so the withdrawal ids are 47, 67, 68, 366, 367 and 706.
  const idsWith = (direction: "deposit" | "withdrawal") =>
    paymentMethods.filter((method) => method[direction]).map(({ id }) => id);
  // The ids correspond to `paymentId` in the descriptions above. The connection isn't consulted,
  // so the lists are the same for all players.
  world.command("payment_services_v2", () => ({
    deposit: idsWith("deposit"),
    withdraw: idsWith("withdrawal"),
  }));

  world.command("get_dud_shops", () => ({
    result: {
      cities: [
        {
          name: "Saltmarsh",
          betshops: [
            { id: 12, address: "Quay Street 4" },
            { id: 7, address: "Copper Lane 19" },
          ],
        },
      ],
    },
  }));
}

/*
 * Tests what players read in the payment views: limits, groups, form fields, reasons for a
 * disabled button, amount bounds and banners. Most form tests follow one path: raw backend fields
 * are parsed, go with the amount rules into a PaymentMakeMethodController, and PaymentForm renders
 * it; afterwards the form is disposed. Where no texts are set, translate gives back the key, so
 * many expectations name keys instead of words. The currency is set before each test, because
 * limits and quick amounts are looked up by it.
 */
import { act, cleanup, fireEvent, screen } from "@testing-library/react";
import { Decimal } from "decimal.js";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { cmsBanner } from "@/core/content/CmsBanner";
import { setTexts } from "@/core/localization/translate";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { BannerService } from "@/features/content/BannerService";
import type { LimitRest } from "@/features/responsible_gaming/reminders/DepositAllowance";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import type { AmountRules } from "../payments/amountBounds";
import { groupMethods } from "../payments/groupMethods";
import { parsePaymentFormFields } from "../payments/PaymentFormField";
import { PaymentMakeMethodController } from "../payments/PaymentMakeMethodController";
import { type PaymentSystemModel, parsePaymentSystem } from "../payments/PaymentSystemModel";
import { describeLimits } from "./describeLimits";
import { PaymentBannerCard } from "./PaymentBannerCard";
import { PaymentBannersCarousel } from "./PaymentBannersCarousel";
import { PaymentForm } from "./PaymentForm";
import { PaymentInfoText } from "./PaymentInfoText";

/**
 * What a player's own limit still leaves, in the shape that the amount rules expect.
 */
const left = (owner: LimitRest["owner"], amount: number) => ({
  owner,
  amount: new Decimal(amount),
});

beforeEach(() => setCurrentCurrency("EUR"));
// Unmounts the last view, so that the queries on the whole screen don't find elements of an
// earlier test.
afterEach(cleanup);

// "0", "No Limit" and a missing value all mean that there's no bound on that side. The fee "0"
// isn't mentioned, while "2 %" is. Only the full range is written without a text key, so its
// amounts can be compared directly.
test.each([
  [{ minDeposit: "10", maxDeposit: "5000", depositFee: "0" }, "10–5000 €"],
  [{ minDeposit: 20, maxDeposit: "No Limit", depositFee: "" }, "WALLET.PAYMENT_METHOD.FROM"],
  [{ minDeposit: "0", maxDeposit: "50" }, "WALLET.PAYMENT_METHOD.UP_TO"],
  [{ minDeposit: "10", maxDeposit: "0" }, "WALLET.PAYMENT_METHOD.FROM"],
  [{ depositFee: "2 %" }, "WALLET.PAYMENT_METHOD.FEE"],
  [{}, ""],
])("a method with %j says %j", (limits, text) => {
  const { info } = parsePaymentSystem({ info: { EUR: limits } });
  // Formatted amounts may hold special spaces, which are made plain for the comparison.
  expect(describeLimits(info, "deposit").replace(/\s/g, " ")).toBe(text);
});

test("methods stand under their kind", () => {
  const systems = [1, 5, 42].map((paymentGroup) => parsePaymentSystem({ paymentGroup }));
  const [card, bank, other] = systems as [
    PaymentSystemModel,
    PaymentSystemModel,
    PaymentSystemModel,
  ];
  const { groups, shown } = groupMethods(systems);
  // The groups have an order of their own, with 42 ahead of 1 and 5, while the methods shown keep
  // the order in which they came.
  expect(groups).toEqual([other, card, bank].map(({ paymentGroup }) => paymentGroup));
  expect(shown).toEqual(systems);
  expect(groupMethods(systems, bank.paymentGroup).shown).toEqual([bank]);
  // The chosen group has no methods any more: all methods are shown.
  expect(groupMethods([card], bank.paymentGroup).shown).toEqual([card]);
});

// Editors may enter a text or a key. A key without a translation must not reach the player, but a
// sentence has to, even if it contains a full stop like the keys do.
test.each([
  ["deposit_info_Apple Pay", ""],
  ["WALLET.INFO.CARD", ""],
  ["Instant", "Instant"],
  ["It's there at once.", "It's there at once."],
])("what the editors say of a method: %s", (textKey, shown) => {
  const { container } = renderWith([], <PaymentInfoText textKey={textKey} />);
  expect(container.textContent).toBe(shown);
});

// An unknown field matters only if the backend insists on it and there's no default to send. Then
// the player gets one notice, as the form can't be completed in the app.
test.each<[JsonObject, number]>([
  [{ required: false }, 0],
  [{ required: true }, 1],
  [{ required: true, defaultValue: "brown" }, 0],
])("a field of a kind that the app doesn't know, with %j", (more, notices) => {
  const fields = [{ name: "iris", type: "eye scan", label: "Eyes", ...more }];
  const rules = { minimum: "", maximum: "" };
  const form = new PaymentMakeMethodController(parsePaymentFormFields(fields), rules, () => "");
  renderWith([], <PaymentForm form={form} system={parsePaymentSystem({})} direction="deposit" />);
  expect(screen.queryAllByText("WALLET.PAYMENT_FORM.UNKNOWN_FIELD")).toHaveLength(notices);
  // The label stays away in all three cases, since there's no input that it could belong to.
  expect(screen.queryByText("Eyes")).toBeNull();
  form.dispose();
});

// Decimal commas become points, and Arabic digits become Latin ones, before anything is sent.
test.each([
  ["number", "1,5", "1.5"],
  ["text", "٤٤١٧", "4417"],
])("whatever the keyboard, a field for a %s takes %s as %s", (type, typed, text) => {
  const fields = parsePaymentFormFields([{ name: "code", type, label: "Code" }]);
  const form = new PaymentMakeMethodController(fields, { minimum: "", maximum: "" }, () => "");
  renderWith([], <PaymentForm form={form} system={parsePaymentSystem({})} direction="deposit" />);
  fireEvent.change(screen.getByLabelText("Code"), { target: { value: typed } });
  expect(form.collect()).toEqual({ code: text });
  form.dispose();
});

// Each field shows its reason at its own time: a missing read-only value at once, an amount beyond
// the bounds while typing, and a wrong pattern after the field is left.
test("a button that stays off has its reason beside the field, once that's left", () => {
  const fields = parsePaymentFormFields([
    { name: "amount", type: "number", label: "Amount" },
    {
      name: "iban",
      type: "text",
      label: "IBAN",
      rules: { pattern: { default: { regexp: "^DE" } } },
    },
    { name: "name", type: "text", label: "Name", required: true, readOnly: true },
  ]);
  // 41 lies between 10 and 500 and below the balance of 90, but above the 40 that can be
  // withdrawn, so just that one rule is broken.
  const rules = { minimum: "10", maximum: "500", balance: 90, withdrawable: 40 };
  const form = new PaymentMakeMethodController(fields, rules, () => "");
  const system = parsePaymentSystem({});
  const view = <PaymentForm form={form} system={system} direction="withdrawal" />;
  renderWith([new IncognitoController()], view);
  // Looks for the ends of text keys. The result follows the order of this list, not the order on
  // the screen.
  const reasons = () => {
    const texts = ["WRONG", "MISSING", "MORE_THAN_WITHDRAWABLE"];
    return texts.filter((name) => screen.queryByText(new RegExp(`\\.${name}$`)));
  };
  // The name is required, empty and read-only, so waiting for the player to leave it would be
  // pointless.
  expect(reasons()).toEqual(["MISSING"]);
  const type = (label: string, value: string) => {
    fireEvent.focus(screen.getByLabelText(label));
    fireEvent.change(screen.getByLabelText(label), { target: { value } });
  };
  type("Amount", "41");
  type("IBAN", "D");
  // "D" doesn't match ^DE yet, but the field still has the focus, and the player may be about to
  // type the "E".
  expect(reasons()).toEqual(["MISSING", "MORE_THAN_WITHDRAWABLE"]);
  fireEvent.blur(screen.getByLabelText("IBAN"));
  expect(reasons()).toEqual(["WRONG", "MISSING", "MORE_THAN_WITHDRAWABLE"]);
  // Flushes the debounced analytics of the typed amount.
  vi.runOnlyPendingTimers();
  form.dispose();
});

// A read-only value can't be typed into the form, so the notice has to lead to the page where it
// can be changed.
test("what is missing in the profile can be added there", () => {
  const { opened } = watchPages();
  // Required and read-only without a value: the combination that brings up the button.
  const name = { name: "name", type: "text", required: true, readOnly: true };
  const rules = { minimum: "", maximum: "" };
  const form = new PaymentMakeMethodController(parsePaymentFormFields([name]), rules, () => "");
  renderWith([], <PaymentForm form={form} system={parsePaymentSystem({})} direction="deposit" />);
  fireEvent.click(screen.getByRole("button"));
  // Exactly one page has been opened, and it's the one with the personal data.
  expect(opened.map(({ name }) => name)).toEqual(["PersonalInformationPage"]);
  form.dispose();
});

// Three ways to block the button without typing: 20.5 is above the minimum but not whole, the
// single option of 5 is below the minimum of 10, and the last list has no options at all.
test.each<[string, JsonObject, string]>([
  [
    "an amount that only comes whole",
    { type: "number", value: "20.5", rules: { pattern: { default: { regexp: "^\\d+$" } } } },
    "WALLET.PAYMENT_FORM.WRONG",
  ],
  [
    "a chosen amount that is too small",
    { type: "select", options: [{ value: 5, label: "5" }] },
    "AMOUNT.MINIMUM",
  ],
  [
    "a list without anything to choose",
    { name: "card", type: "select", required: true },
    "WALLET.PAYMENT_FORM.NONE_TEXT",
  ],
])("the button doesn't stay off without a word: %s", (_what, field, word) => {
  // The case is spread last, so it can replace the name: the empty list is called "card" and isn't
  // an amount.
  const fields = parsePaymentFormFields([{ name: "amount", label: "Field", ...field }]);
  const form = new PaymentMakeMethodController(fields, { minimum: "10", maximum: "" }, () => "");
  const view = <PaymentForm form={form} system={parsePaymentSystem({})} direction="deposit" />;
  renderWith([new IncognitoController()], view);
  // Checks both sides together: the form is invalid, and the reason is on the screen once, not
  // repeated.
  expect([form.isValid, screen.queryAllByText(word).length]).toEqual([false, 1]);
  form.dispose();
});

// The default "4417" isn't among the options, yet collect sends it. The list must therefore show
// it, or the player would submit a value without seeing it.
test("a list shows what is sent, though it isn't among what can be chosen", () => {
  const options = [{ value: "", label: "Choose" }];
  const card = { name: "card", type: "select", label: "Card", options, defaultValue: "4417" };
  const fields = parsePaymentFormFields([card]);
  const form = new PaymentMakeMethodController(fields, { minimum: "", maximum: "" }, () => "");
  renderWith([], <PaymentForm form={form} system={parsePaymentSystem({})} direction="deposit" />);
  expect([form.collect(), screen.queryAllByText("4417").length]).toEqual([{ card: "4417" }, 1]);
  form.dispose();
});

// The last column names the quick amounts that look unavailable. With 4 to withdraw and a minimum
// of 10, every amount is pale; if money is hidden, only 900 is, as it exceeds the maximum of 500.
// A rest of 20 also rules out 50, while a rest of 800 changes nothing, because the maximum is
// lower.
test.each<[string, Partial<AmountRules>, boolean, string, string]>([
  ["too little is free", { balance: 90, withdrawable: 4 }, false, "from 10.00 €", "10 20 50 900"],
  ["that is hidden", { balance: 90, withdrawable: 4 }, true, "Min. 10.00 € Max. 500.00 €", "900"],
  [
    "a limit leaves less",
    { ownLimits: [left("daily", 20.000000000000004)] },
    false,
    "Min. 10.00 € 20.00 € left",
    "50 900",
  ],
  [
    "it leaves more",
    { ownLimits: [left("daily", 800)] },
    false,
    "Min. 10.00 € Max. 500.00 €",
    "900",
  ],
])("below the amount, and on its buttons, where %s", (_where, more, isIncognito, line, pale) => {
  // Real texts are needed here, since a bare key wouldn't contain the amounts.
  setTexts({
    AMOUNT: { MINIMUM: "Min. {amount}", MAXIMUM: "Max. {amount}" },
    WALLET: {
      WITHDRAWAL_REQUEST: { BEGINS_AT: "from {amount}" },
      LIMIT_REST: { DAILY: "{amount} left" },
    },
  });
  // Quick amounts are listed by currency; EUR matches the one set before each test.
  const amounts = { EUR: [10, 20, 50, 900] };
  const fields = parsePaymentFormFields([
    { name: "amount", type: "number", label: "Amount" },
    { name: "quick", type: "custom", props: { amounts, hasClearButton: true } },
  ]);
  // The case adds its balance or limits to the method's own bounds. The long fraction after 20
  // must neither show up in the text nor make the button for 20 pale.
  const rules = { minimum: "10", maximum: "500", ...more };
  const form = new PaymentMakeMethodController(fields, rules, () => "");
  const incognito = new IncognitoController();
  incognito.setIncognito(isIncognito);
  const view = <PaymentForm form={form} system={parsePaymentSystem({})} direction="deposit" />;
  renderWith([incognito], view);
  // The minimum is part of every expected line, so it serves to find the row; the siblings are the
  // other bounds.
  const bounds = [...screen.getByText(/10\.00/).parentElement!.children];
  const written = bounds.map(({ textContent }) => textContent).join(" ");
  expect(written.trim().replace(/\s/g, " ")).toBe(line);
  const buttons = screen.getAllByRole("radio").map((button) => button.textContent!);
  const colorOf = (text: string) => getComputedStyle(screen.getByText(text)).color;
  // The button for clearing has no amount that could be out of bounds, so its colour is the
  // measure for the others.
  const usual = colorOf("FIELDS.CLEAR");
  // Compares colours with each other instead of fixed values, so the test holds when the theme
  // changes.
  expect(buttons.filter((text) => colorOf(text) !== usual).join(" ")).toBe(pale);
  form.dispose();
});

// Hiding money must not loosen the rules: 41 is still refused, but the message masks the 40
// instead of giving it away.
test("who hides their money reads only the method's own bounds, and not how much they have", () => {
  const fields = parsePaymentFormFields([{ name: "amount", type: "number", label: "Amount" }]);
  const rules = { minimum: "10", maximum: "500", balance: 90, withdrawable: 40 };
  const form = new PaymentMakeMethodController(fields, rules, () => "");
  // The texts contain the amount, so that a leaked number would be seen.
  setTexts({ AMOUNT: { MAXIMUM: "Max. {amount}" }, WITHDRAWAL: { AMOUNT_ERROR: tooMuch } });
  const incognito = new IncognitoController();
  incognito.setIncognito(true);
  const view = <PaymentForm form={form} system={parsePaymentSystem({})} direction="withdrawal" />;
  renderWith([incognito], view);
  // Shows the method's 500, not the 40 that would reveal what the player can withdraw.
  expect(screen.getByText(/^Max/).textContent).toMatch(/^Max. 500/);
  fireEvent.change(screen.getByLabelText("Amount"), { target: { value: "41" } });
  expect(screen.getByRole("alert").textContent).toBe("Up to ***");
  vi.runOnlyPendingTimers();
  form.dispose();
});

/**
 * Shared by the tests before and after it. That works because test bodies run once the whole
 * module has been evaluated.
 */
const tooMuch = { MORE_THAN_WITHDRAWABLE: "Up to {amount}" };

// The message has to follow the number format of the brand, not just the input field.
test("brands that write amounts with a comma name the most that can be paid out, too", () => {
  setCurrentFlavor("torbelan_de");
  const fields = parsePaymentFormFields([{ name: "amount", type: "number", value: "1300" }]);
  // 1300 is below the method's maximum of 5000 but above the 1234.5 that can be withdrawn, so the
  // message names the latter.
  const rules = { minimum: "10", maximum: "5000", withdrawable: 1234.5 };
  const form = new PaymentMakeMethodController(fields, rules, () => "");
  setTexts({ WITHDRAWAL: { AMOUNT_ERROR: tooMuch } });
  const view = <PaymentForm form={form} system={parsePaymentSystem({})} direction="withdrawal" />;
  renderWith([new IncognitoController()], view);
  // Any kind of space may separate the thousands; the decimals need a comma and two digits.
  expect(screen.getByRole("alert").textContent).toMatch(/^Up to 1\s234,50/);
  form.dispose();
});

// The method in the link is compared as a whole name, after decoding: "card" skips "card2"
// although that comes first, and "car" finds nothing. A link to withdrawals on a deposit page
// opens that page and chooses no method here.
test.each([
  ["dud://app/?page=deposit&selectedMethod=card", ["card"], []],
  ["https://brand.test/#/?selectedMethod=Apple%20Pay", ["Apple Pay"], []],
  ["dud://app/?page=deposit&selectedMethod=car", [], []],
  [
    "dud://app/?profile=open&account=balance&page=withdraw&selectedMethod=card",
    [],
    ["WithdrawalPage"],
  ],
])("a banner with %s opens %j %j", (href, chosen, pages) => {
  setCurrentUserId("7");
  const { opened } = watchPages();
  const systems = ["card2", "card", "Apple Pay"].map((name) => parsePaymentSystem({ name }));
  const onChoose = vi.fn<(system: PaymentSystemModel) => void>();
  const banner = cmsBanner({ id: 1, title: "Pay", src: "https://brand.test/1.png", href }, "");
  // The banner stands among the deposits, which is what the direction in the link is measured
  // against.
  const place = { placement: "deposit", direction: "deposit" } as const;
  const props = { banner, index: 0, ...place, systems, onChoose };
  renderWith([], <PaymentBannerCard {...props} />);
  fireEvent.click(screen.getByRole("button"));
  // Both lists are checked in every case, so a tap can't choose a method and open a page as well.
  expect(onChoose.mock.calls.map(([{ name }]) => name)).toEqual(chosen);
  expect(opened.map(({ name }) => name)).toEqual(pages);
});

// A banner may lead to a method, which can't be looked up before the methods have loaded. The
// banner itself is there from the start, so the payments alone hold it back.
test("nobody can tap a banner before the methods that it may lead to are there", () => {
  // A small fake with just the parts that the carousel needs. Its direction, balance and products
  // have to fit together, or the method wouldn't be offered.
  class Payments extends ChangeNotifier {
    readonly direction = "deposit";
    readonly balance = "sport";
    status = "loading";
    methods = { systems: [] as PaymentSystemModel[] };
    load() {
      // Status and methods change before the listeners are told, so they don't see "loaded" with
      // an empty list.
      this.status = "loaded";
      this.methods = { systems: [parsePaymentSystem({ depositProducts: ["sport"] })] };
      this.notify();
    }
  }
  const payments = new Payments();
  // The empty dependencies are enough, because the methods that the carousel calls are replaced
  // below.
  const banners = new BannerService({} as never, {} as never);
  const banner = cmsBanner({ id: 1, title: "Pay", src: "https://brand.test/1.png" }, "");
  vi.spyOn(banners, "bannersFor").mockReturnValue([banner]);
  vi.spyOn(banners, "isWaiting").mockReturnValue(false);
  vi.spyOn(banners, "retry").mockReturnValue();
  renderWith([payments, banners], <PaymentBannersCarousel type={Payments as never} />);
  // Lets pending timers run first, so that the missing button isn't merely a delayed one.
  act(() => vi.runOnlyPendingTimers());
  expect(screen.queryByRole("button")).toBeNull();
  act(() => payments.load());
  act(() => vi.runOnlyPendingTimers());
  // This is the final check: getByRole throws if there's no such button.
  screen.getByRole("button", { name: "Pay" });
});

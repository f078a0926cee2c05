import { cleanup, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonMap } from "@/core/backend/protocol";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { renderWith } from "~tests/renderWith";
import { parsePaymentFormFields } from "../payments/PaymentFormField";
import { PaymentMakeMethodController } from "../payments/PaymentMakeMethodController";
import { parsePaymentSystem } from "../payments/PaymentSystemModel";
import { describeLimits } from "./describeLimits";
import { PaymentForm } from "./PaymentForm";
import { PaymentInfoText } from "./PaymentInfoText";
import { PaymentMethodList } from "./PaymentMethodList";

beforeEach(() => setCurrentCurrency("EUR"));
afterEach(cleanup);

test.each([
  [{ minDeposit: "10", maxDeposit: "5000", depositFee: "0" }, "10–5000 €"],
  [{ minDeposit: 20, maxDeposit: "No Limit", depositFee: "" }, "WALLET.PAYMENT_METHOD.FROM"],
  [{ minDeposit: "0", maxDeposit: "50" }, "WALLET.PAYMENT_METHOD.UP_TO"],
  [{ depositFee: "2 %" }, "WALLET.PAYMENT_METHOD.FEE"],
  [{}, ""],
])("a method with %j says %j", (limits, text) => {
  const { info } = parsePaymentSystem({ info: { EUR: limits } });
  expect(describeLimits(info, "deposit").replace(/\s/g, " ")).toBe(text);
});

test("methods stand under their kind", () => {
  const systems = [
    { paymentId: 1, displayName: "Card", paymentGroup: 1 },
    { paymentId: 2, displayName: "Bank", paymentGroup: 5 },
    { paymentId: 3, displayName: "Other", paymentGroup: 42 },
  ].map((item) => parsePaymentSystem(item));
  const nothing = () => undefined;
  const props = { systems, direction: "deposit", onChoose: nothing, onReload: nothing } as const;
  renderWith([], <PaymentMethodList {...props} status="loaded" />);
  const shown = () => ["Card", "Bank", "Other"].filter((name) => screen.queryByText(name));
  expect(shown()).toEqual(["Card", "Bank", "Other"]);
  fireEvent.click(screen.getByText("WALLET.PAYMENT_GROUP.BANK_TRANSFER"));
  expect(shown()).toEqual(["Bank"]);
});

test.each([
  ["deposit_info_Apple Pay", ""],
  ["WALLET.INFO.CARD", ""],
  ["Instant", "Instant"],
  ["It's there at once.", "It's there at once."],
])("what the editors say of a method: %s", (textKey, shown) => {
  const { container } = renderWith([], <PaymentInfoText textKey={textKey} />);
  expect(container.textContent).toBe(shown);
});

test.each([
  [false, 0],
  [true, 1],
])("a field of a kind that the app doesn't know (required: %s)", (required, notices) => {
  const fields = [{ name: "iris", type: "eye scan", label: "Eyes", required }] as JsonMap[];
  const rules = { minimum: "", maximum: "" };
  const form = new PaymentMakeMethodController(parsePaymentFormFields(fields), rules, () => "");
  renderWith([], <PaymentForm form={form} system={parsePaymentSystem({})} direction="deposit" />);
  expect(screen.queryAllByText("WALLET.PAYMENT_FORM.UNKNOWN_FIELD")).toHaveLength(notices);
  expect(screen.queryByText("Eyes")).toBeNull();
  form.dispose();
});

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
  const rules = { minimum: "10", maximum: "500", balance: 90, withdrawable: 40 };
  const form = new PaymentMakeMethodController(fields, rules, () => "");
  const system = parsePaymentSystem({});
  renderWith([], <PaymentForm form={form} system={system} direction="withdrawal" />);
  const reasons = () => {
    const texts = ["WRONG", "MISSING", "MORE_THAN_WITHDRAWABLE"];
    return texts.filter((name) => screen.queryByText(new RegExp(`\\.${name}$`)));
  };
  expect(reasons()).toEqual(["MISSING"]);
  const type = (label: string, value: string) => {
    fireEvent.focus(screen.getByLabelText(label));
    fireEvent.change(screen.getByLabelText(label), { target: { value } });
  };
  type("Amount", "41");
  type("IBAN", "D");
  expect(reasons()).toEqual(["MISSING", "MORE_THAN_WITHDRAWABLE"]);
  fireEvent.blur(screen.getByLabelText("IBAN"));
  expect(reasons()).toEqual(["WRONG", "MISSING", "MORE_THAN_WITHDRAWABLE"]);
  // The statistics hear of what was typed once it's finished.
  vi.runOnlyPendingTimers();
  form.dispose();
});

/*
 * Plays the part of the payment provider's website. A first page asks for the money, and its links
 * lead to routes that pay, refuse or cancel. These answer with a page whose script goes straight
 * back to the app through the link stored for that outcome. The open payments are shared with the
 * code that passes them in, and each route looks its payment up there first.
 */
import { Refusal } from "../../Refusal";
import type { HttpHandler } from "../../Routes";
import type { World } from "../../World";
import { webPage } from "../../webPage";
import { inMarkup } from "../content/pictures";
import type { OpenPayment, OpenPayments } from "./OpenPayments";

/** The payment providers' pages. There's no login: anybody who has a payment's link can pay it. */
export function paymentPages(world: World, payments: OpenPayments) {
  // Throws instead of returning undefined, so the handlers can use the payment without checking
  // it.
  const find = (id = ""): OpenPayment => {
    const payment = payments.find(id);
    if (!payment) throw new Refusal(404, { message: "This payment is over" });
    return payment;
  };
  // One handler serves both methods, because a provider's page may be opened by GET or by POST.
  const askForMoney: HttpHandler = ({ segments, query, body }) => {
    const payment = find(segments.id);
    // The fields are in the URL with GET, in the body with POST.
    const told = typeof body === "string" ? new URLSearchParams(body) : query;
    return question(payment, told.get("shop") ?? "");
  };
  world.route("GET", "/payments/:id", askForMoney);
  world.route("POST", "/payments/:id", askForMoney);

  world.route("GET", "/payments/:id/pay", ({ segments }) => {
    // Fetched before it's paid, because `leadBack` still needs its links afterwards.
    const payment = find(segments.id);
    payments.pay(payment.id);
    return leadBack("Paid", payment, "success");
  });
  world.route("GET", "/payments/:id/refuse", ({ segments }) => {
    const payment = find(segments.id);
    // A refusal neither pays nor drops the payment, so this link can still find it.
    const again = `<p><a href="/payments/${payment.id}">Try again</a></p>`;
    return leadBack("Your bank said no", payment, "fail", again);
  });
  world.route("GET", "/payments/:id/cancel", ({ segments }) => {
    const payment = find(segments.id);
    payments.drop(payment.id);
    return leadBack("Cancelled", payment, "cancel");
  });
}

const question = ({ id, amount, method, wallet }: OpenPayment, shop: string) =>
  webPage(
    `Pay ${amount.toFixed(2)}`,
    `<p>${inMarkup(shop)} asks for your money. You pay with ${method.title[0]}${wallet ? `, ${inMarkup(wallet.WalletId)}` : ""}.</p>
<p><a href="/payments/${id}/pay">Pay</a></p>
<p><a href="/payments/${id}/refuse">Pay with an empty account</a></p>
<p><a href="/payments/${id}/cancel">Cancel</a></p>`,
  );

/** A page that leads back to the app at once: its script clicks the link. */
function leadBack(title: string, { wayBack }: OpenPayment, status: string, more = "") {
  // `status` selects the link for "success", "fail" or "cancel". It's escaped because it goes into
  // an attribute.
  const link = inMarkup(String(wayBack[status]));
  return webPage(
    title,
    `<p><a id="back" href="${link}">Back to the shop</a></p>
${more}
<script>document.getElementById("back").click();</script>
${link.startsWith("dud:") ? previewHint(link) : ""}`,
  );
}

/**
 * The link comes in already escaped by `leadBack`, so it isn't escaped again.
 */
const previewHint = (link: string) => `<h2>In the browser preview</h2>
<p>A browser can't follow this link back to the app. Go on in the console of the app's page:</p>
<p><code>rivolo.openLink("${link}")</code></p>`;

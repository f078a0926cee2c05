/*
 * Drives the providers' checks through a fake backend, a fake player and watched pages, from the
 * request for a URL to the end of the page. The table of checks runs the same two tests for each
 * provider, and the last test covers a logout in the middle of a check. Alerts are read from the
 * shared queue.
 */
import { beforeEach, expect, type MockInstance, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import * as closing from "@/core/navigation/closePage";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { watchPages } from "~tests/watchPages";
import { VerificationController } from "../VerificationController";
import type { VerificationProviders } from "./VerificationProviders";

let backend: FakeBackend;
let player: FakePlayer;
let closePage: MockInstance<typeof closing.closePage>;

beforeEach(() => {
  // Replaced by a stub, so a test can see that a page was told to close while deciding itself when
  // the page ends.
  closePage = vi.spyOn(closing, "closePage").mockReturnValue();
  setSiteConfigJson({ partner: { base_url: { android: "brand.test" } } });
  backend = new FakeBackend();
  player = new FakePlayer();
  // State 5 rather than 0, in which `requestLegitimuzLinks` would return without a request.
  player.load({ id: 1, active_step_state: 5 });
});

function open() {
  const verification = new VerificationController(backend, player, () => false);
  verification.start();
  return { verification, providers: verification.providers };
}

const reasons = () => alertQueue.alerts.map(({ subtitle }) => subtitle);

const url = "https://check.test/1";

/**
 * In order: the request's ID, the field of `details` that holds the URL, the page that opens, and
 * the method that starts the check. The field's case matters: "url" for one provider, "Url" for
 * the others.
 */
const providerChecks = [
  ["SEND_DIA_VERIFICATION", "Url", "VerificationFormPage", "requestKycAidForm"],
  ["GET_KYC_ID_NOW_URL", "url", "IdNowVerificationPage", "requestIdNowLink"],
  ["GET_SIGNICAT_BRAZIL_VERIFICATION_URLS", "Url", "VerificationFormPage", "requestLegitimuzLinks"],
] as const;

/**
 * Only `requestKycAidForm` uses the argument; the other two methods take none.
 */
const begin = (providers: VerificationProviders, check: (typeof providerChecks)[number][3]) =>
  providers[check]("reVerification");

test.each(providerChecks)(
  "%s: the check opens once, and afterwards the backend is asked",
  async (...check) => {
    const [rid, name, page, request] = check;
    const pages = watchPages();
    const { verification, providers } = open();
    // The second tap comes while the first request is pending, so only one is sent.
    for (let tap = 0; tap < 2; tap++) begin(providers, request);
    expect(backend.takeSent().map((sent) => sent.rid)).toEqual([rid]);
    backend.answer(rid, { details: { [name]: url } });
    // By now nothing is pending, but the page is open, which blocks a further request just the
    // same.
    begin(providers, request);
    expect(pages.opened.map((one) => [one.name, one.arguments])).toEqual([[page, { url }]]);
    expect([backend.takeSent(), player.reloads]).toEqual([[], 0]);

    await pages.close("failed");
    expect([player.reloads, reasons()]).toEqual([1, ["VERIFICATION.CHECK_FAILED"]]);
    // Once the page has ended, `isOpen` is false again and a new check can start.
    begin(providers, request);
    expect(backend.takeSent()).toHaveLength(1);
    verification.dispose();
  },
);

test.each(providerChecks)(
  "%s: a check without a URL shows an error, and can be retried",
  (...check) => {
    const [rid, name, , request] = check;
    const pages = watchPages();
    const { verification, providers } = open();
    // Four ways to get no usable URL: a refusal, an answer without one, an address that isn't a
    // web address, and a lost connection.
    const answers = [
      () => backend.refuse(rid, "1", "not today"),
      () => backend.answer(rid),
      () => backend.answer(rid, { details: { [name]: "javascript:alert(1)" } }),
      () => backend.reconnect(),
    ];
    // Each round also proves that the failure before it cleared `pending`; otherwise no request
    // would go out, and its alert would be missing.
    for (const answer of answers) {
      begin(providers, request);
      answer();
    }
    // Only the refusal brings a text of its own. The others fall back to this one.
    const usual = "CORVEX_ERRORS.DEFAULT";
    expect([reasons(), pages.opened]).toEqual([["not today", usual, usual, usual], []]);
    verification.dispose();
  },
);

test("nothing of a check reaches the next player", async () => {
  const pages = watchPages();
  const { verification, providers } = open();
  providers.requestIdNowLink();
  player.forget();
  // The logout has disposed of the request, so this late answer opens nothing.
  backend.answer("GET_KYC_ID_NOW_URL", { details: { url } });
  expect([providers.pending, pages.opened]).toEqual([undefined, []]);

  player.load({ id: 2 });
  providers.requestIdNowLink();
  backend.answer("GET_KYC_ID_NOW_URL", { details: { url } });
  player.forget();
  expect(closePage.mock.calls).toEqual([["IdNowVerificationPage"]]);
  // The page ends after the logout has closed it, so its "failed" result is ignored: no reload and
  // no alert.
  await pages.close("failed");
  expect([providers.isOpen, player.reloads, alertQueue.alerts]).toEqual([false, 0, []]);
  verification.dispose();
});

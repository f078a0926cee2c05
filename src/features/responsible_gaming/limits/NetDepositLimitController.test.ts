/*
 * Checks what follows a request for the bank's link: a secure link opens a page and the limit
 * loads again once that page closes, while any other link ends in an alert. `openLimit` stops
 * where the figures are loaded and the link is still awaited, so each test goes on by calling
 * `answer`.
 */
import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { watchPages } from "~tests/watchPages";
import { NetDepositLimitController } from "./NetDepositLimitController";

const figures = { max_monthly_net_deposit: 300, max_remaining_monthly_net_deposit: 184 };

function openLimit() {
  const backend = new FakeBackend();
  const controller = new NetDepositLimitController(backend, new FakePlayer());
  controller.start();
  const dispose = controller.limits.watch();
  backend.answer("GET_USER_DEPOSIT_LIMIT", { details: figures });
  controller.requestBankLink();
  const answer = (details?: string) =>
    backend.answer("GET_MY_BANK_START_LINK_NET_DEPOSIT", details === undefined ? {} : { details });
  return { backend, controller, dispose, answer };
}

test("after the bank's page, the limit reloads", async () => {
  const pages = watchPages();
  const { backend, controller, dispose, answer } = openLimit();
  const url = "https://bank.test/start";
  answer(url);
  expect(pages.opened).toMatchObject([{ arguments: { url } }]);
  expect(controller.limits.value?.remaining?.toNumber()).toBe(184);
  await pages.close();
  // The old figures, 184 left of 300, are gone before the new answer comes, so nobody takes them
  // for the present ones.
  expect(controller.limits.value).toBeUndefined();
  backend.answer("GET_USER_DEPOSIT_LIMIT", {
    details: { ...figures, max_monthly_net_deposit: 600 },
  });
  expect(controller.limits.value?.monthly?.toNumber()).toBe(600);
  dispose();
  controller.dispose();
});

test.each(["http://bank.test/start", "javascript:alert(1)", "", undefined])(
  "the link %j opens no page, and the player hears so",
  async (link) => {
    const pages = watchPages();
    const { controller, dispose, answer } = openLimit();
    answer(link);
    // Lets waiting promises settle, so that a page opened a moment late would be counted too.
    await vi.advanceTimersByTimeAsync(0);
    expect([pages.opened.length, alertQueue.alerts.length]).toEqual([0, 1]);
    // A refused link must not leave the request marked as running, or the player couldn't ask
    // again.
    expect(controller.isRequesting).toBe(false);
    dispose();
    controller.dispose();
  },
);

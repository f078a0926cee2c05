/*
 * Runs the controller of saved wallets against a fake backend and a fake player. The tests decide
 * when each answer arrives, and so can put answers after a logout or a deletion.
 */
import { expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { MyWalletsController } from "./MyWalletsController";

/**
 * The second wallet has its method's id as text and its own id as a number: both types must be
 * read.
 */
const details = [
  { Id: 1, PaymentSystemId: 731, WalletId: "•••• 4417" },
  { Id: 2, PaymentSystemId: "9999", WalletId: 7 },
];

function openWallets() {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const controller = new MyWalletsController(backend, player);
  controller.start();
  controller.wallets.watch();
  return { backend, player, controller, wallets: controller.wallets };
}

// For partner 1, 731 becomes the method 1433, while 9999 has no match and gives 0. Partner 4 has a
// match for neither.
test.each([
  [1, [1433, 0]],
  [4, [0, 0]],
])("partner %s's wallets belong to the methods %j", (id, paymentIds) => {
  setSiteConfigJson({ partner: { id }, cms: { media_url: { android: "https://cms.test" } } });
  const { backend, controller, wallets } = openWallets();
  backend.answer("MY_WALLETS_GET_WALLETS", { details });
  expect(wallets.value.map(({ paymentId }) => paymentId)).toEqual(paymentIds);
  expect(wallets.value[0]?.logoUrl).toBe(
    `https://cms.test/content/images/payments/custom/${id}/${paymentIds[0]}.png`,
  );
  controller.dispose();
});

// Both answers arrive after the player has gone, so they must neither fill the list nor raise an
// alert.
test("one player's wallets are none of the next one's, who sees their own without asking", () => {
  const { backend, player, controller, wallets } = openWallets();
  controller.deleteWallet(1);
  player.forget();
  backend.answer("MY_WALLETS_GET_WALLETS", { details });
  backend.refuse("DELETE_PLAYER_PAYMENT_WALLET");
  expect([wallets.status, wallets.value, alertQueue.alerts]).toEqual(["init", [], []]);
  player.load();
  backend.answer("MY_WALLETS_GET_WALLETS", { details });
  expect(wallets.value).toHaveLength(2);
  controller.dispose();
});

test("a wallet is deleted once, and stays with a reason when the backend refuses", () => {
  const { backend, controller, wallets } = openWallets();
  backend.answer("MY_WALLETS_GET_WALLETS", { details });
  // Discards what was sent so far, so that the next check sees only deletions.
  backend.takeSent();
  controller.deleteWallet(1);
  controller.deleteWallet(1);
  expect(backend.takeSent().map(({ params }) => params)).toEqual([{ id: 1 }]);
  backend.refuse("DELETE_PLAYER_PAYMENT_WALLET", "1", "It's in use.");
  expect(alertQueue.alerts.map(({ subtitle }) => subtitle)).toEqual(["It's in use."]);
  backend.answer("MY_WALLETS_GET_WALLETS", { details });
  // After the refusal the wallet no longer counts as deleted, so the reloaded list shows both
  // again.
  expect([controller.deleted.size, wallets.value.length]).toEqual([0, 2]);
  controller.deleteWallet(2);
  wallets.load();
  backend.answer("DELETE_PLAYER_PAYMENT_WALLET");
  // A list requested before the deletion, on a slow connection.
  backend.answer("MY_WALLETS_GET_WALLETS", { details });
  // The late list still contains wallet 2, which must not reappear.
  expect(wallets.value.map(({ id }) => id)).toEqual([1]);
  controller.dispose();
});

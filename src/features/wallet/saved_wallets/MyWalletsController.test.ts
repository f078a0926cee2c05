import { expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { MyWalletsController } from "./MyWalletsController";

const details = [
  { Id: 1, PaymentSystemId: 731, WalletId: "•••• 4417" },
  { Id: 2, PaymentSystemId: "9999", WalletId: 7 },
];

test.each([
  [1, [1433, 0]],
  [4, [0, 0]],
])("partner %s's wallets belong to the methods %j", (id, paymentIds) => {
  setSiteConfigJson({ partner: { id }, cms: { media_url: { android: "https://cms.test" } } });
  const backend = new FakeBackend();
  const wallets = new MyWalletsController(backend);
  wallets.load();
  backend.answer("MY_WALLETS_GET_WALLETS", { details });
  expect(wallets.wallets.map(({ paymentId }) => paymentId)).toEqual(paymentIds);
  expect(wallets.wallets[0]?.logoUrl).toBe(
    `https://cms.test/content/images/payments/custom/${id}/${paymentIds[0]}.png`,
  );
  wallets.dispose();
});

test("one player's wallets are none of the next one's, however late they come", () => {
  const backend = new FakeBackend();
  const wallets = new MyWalletsController(backend);
  wallets.start();
  wallets.load();
  backend.answer("LOGOUT");
  backend.answer("MY_WALLETS_GET_WALLETS", { details });
  expect([wallets.status, wallets.wallets]).toEqual(["init", []]);
  wallets.dispose();
});

test("a wallet is deleted once, and stays with a reason when the backend refuses", () => {
  const backend = new FakeBackend();
  const wallets = new MyWalletsController(backend);
  wallets.load();
  backend.answer("MY_WALLETS_GET_WALLETS", { details });
  backend.takeSent();
  wallets.deleteWallet(1);
  wallets.deleteWallet(1);
  expect(backend.takeSent().map(({ params }) => params)).toEqual([{ id: 1 }]);
  backend.refuse("DELETE_PLAYER_PAYMENT_WALLET", "1", "It's in use.");
  expect(alertQueue.alerts.map(({ subtitle }) => subtitle)).toEqual(["It's in use."]);
  backend.answer("MY_WALLETS_GET_WALLETS", { details });
  expect([wallets.deleted.size, wallets.wallets.length]).toEqual([0, 2]);
  wallets.deleteWallet(2);
  backend.answer("DELETE_PLAYER_PAYMENT_WALLET");
  expect(wallets.wallets.map(({ id }) => id)).toEqual([1]);
  wallets.dispose();
});

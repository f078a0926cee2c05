/*
 * Tests the controller of bank accounts against fake backends: adding an account under faults, and
 * changing one whose kind and bank aren't known. Both tests open the controller through a helper
 * whose confirmation step runs the action at once, so an order is sent without waiting for the
 * player.
 */
import { expect, test } from "vitest";
import type { Backend } from "@/core/backend/Backend";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { faultTest } from "~tests/faultTest";
import { BankAccountsController } from "./BankAccountsController";

const draft = {
  accountId: "4817",
  accountType: 1,
  bankId: "11",
  bankName: "Harbour Savings Bank",
  branch: "204",
  displayName: "",
};

function open(backend: Backend) {
  const accounts = new BankAccountsController(backend, new FakePlayer(), {
    runWithActionConfirmation: (action) => action(),
  });
  accounts.start();
  return accounts;
}

test("whatever goes wrong, one tap adds one account at most", () => {
  let added = 0;
  return faultTest({
    command: "save_bank_account",
    start(backend, world) {
      // The counter is shared by all runs, so each start has to reset it, or additions from an
      // earlier run would count too.
      added = 0;
      world.command("save_bank_account", () => {
        added += 1;
        return { result: 0 };
      });
      const accounts = open(backend);
      return {
        tap: () => accounts.saveNew(draft, () => {}),
        isToldDone: () => toastQueue.toasts.length > 0,
        dispose: () => accounts.dispose(),
      };
    },
    countDone: () => added,
  });
});

test("an account of an unknown kind, at a bank that's gone, keeps both when its branch changes", () => {
  const backend = new FakeBackend();
  const accounts = open(backend);
  accounts.accounts.load();
  // The ids arrive as numbers but are sent back as text, 93 as "93" and 99 as "99". Type 7 is
  // outside the known 1 to 4 and must still be returned unchanged.
  const found = { Id: 2, AccountId: 93, AccountType: 7, BankId: 99, BankName: "Old Mill Bank" };
  backend.answer("GET_BANK_ACCOUNT", { details: [found] });
  backend.takeSent();
  const [account] = accounts.accounts.value;
  if (account) accounts.saveChanges({ ...account, branch: "7" }, () => {});
  expect(backend.takeSent().map(({ params }) => params)).toMatchObject([
    { current_bank_account_id: 2, account_type: 7, bank_id: "99", branch: "7", account_id: "93" },
  ]);
  // A refusal has to free the controller for the next change and leave the loaded list alone.
  backend.refuse("UPDATE_BANK_ACCOUNT");
  expect([accounts.isBusy, accounts.accounts.value.length]).toEqual([false, 1]);
  accounts.dispose();
});

/*
 * Puts the wallet's features together for one world. It creates the state that several of them
 * share and passes it on: deposits in progress go to the deposit command and the payment pages,
 * and the remembered wallets to deposits and the saved wallets.
 */
import type { World } from "../World";
import { bankAccounts } from "./wallet/bankAccounts";
import { cryptoWallet } from "./wallet/cryptoWallet";
import { currencies } from "./wallet/currencies";
import { deposit } from "./wallet/deposit";
import { formerMovements } from "./wallet/formerMovements";
import { history } from "./wallet/history";
import { identity } from "./wallet/identity";
import { invest } from "./wallet/invest";
import { walletMethods } from "./wallet/methods";
import { OpenPayments } from "./wallet/OpenPayments";
import { paymentPages } from "./wallet/paymentPages";
import { RememberedWallets } from "./wallet/RememberedWallets";
import { savedWallets } from "./wallet/savedWallets";
import { staking } from "./wallet/staking";
import { transfer } from "./wallet/transfer";
import { withdrawal } from "./wallet/withdrawal";

export function wallet(world: World) {
  const wallets = new RememberedWallets();
  // Must be given the same `wallets` as the features below, or a card saved by a payment wouldn't
  // appear among the saved ones.
  const payments = new OpenPayments(wallets);
  // Shared, so that the history and withdrawals draw on the same former movements.
  const findFormer = formerMovements(world);
  walletMethods(world);
  deposit(world, payments, wallets);
  paymentPages(world, payments);
  savedWallets(world, wallets);
  bankAccounts(world);
  identity(world);
  currencies(world);
  history(world, findFormer);
  transfer(world);
  withdrawal(world, findFormer);
  invest(world);
  staking(world);
  cryptoWallet(world);
}

import type { World } from "../World";
import { bankAccounts } from "./wallet/bankAccounts";
import { cryptoWallet } from "./wallet/cryptoWallet";
import { currencies } from "./wallet/currencies";
import { deposit } from "./wallet/deposit";
import { history } from "./wallet/history";
import { identity } from "./wallet/identity";
import { invest } from "./wallet/invest";
import { walletMethods } from "./wallet/methods";
import { OpenPayments } from "./wallet/OpenPayments";
import { paymentPages } from "./wallet/paymentPages";
import { savedWallets } from "./wallet/savedWallets";
import { staking } from "./wallet/staking";
import { transfer } from "./wallet/transfer";
import { withdrawal } from "./wallet/withdrawal";

export function wallet(world: World) {
  const payments = new OpenPayments();
  walletMethods(world);
  deposit(world, payments);
  paymentPages(world, payments);
  savedWallets(world);
  bankAccounts(world);
  identity(world);
  currencies(world);
  history(world);
  transfer(world);
  withdrawal(world);
  invest(world);
  staking(world);
  cryptoWallet(world);
}

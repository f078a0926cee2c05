import type { World } from "../World";
import { deposit } from "./wallet/deposit";
import { identity } from "./wallet/identity";
import { walletMethods } from "./wallet/methods";
import { OpenPayments } from "./wallet/OpenPayments";
import { paymentPages } from "./wallet/paymentPages";
import { savedWallets } from "./wallet/savedWallets";
import { withdrawal } from "./wallet/withdrawal";

export function wallet(world: World) {
  const payments = new OpenPayments();
  walletMethods(world);
  deposit(world, payments);
  paymentPages(world, payments);
  savedWallets(world);
  identity(world);
  withdrawal(world);
}

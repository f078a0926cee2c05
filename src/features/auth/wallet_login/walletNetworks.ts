import type { WalletNetwork } from "@/core/config/sections/walletConnect";
import { siteConfig } from "@/core/config/siteConfig";

const usualNetworks: readonly WalletNetwork[] = [
  {
    name: "Ethereum",
    chainId: "1",
    currency: "ETH",
    rpcUrl: "https://ethereum-rpc.publicnode.com",
    explorerUrl: "https://etherscan.io",
  },
  { name: "Ambrin Mainnet", chainId: "5165", currency: "KZQ", rpcUrl: "", explorerUrl: "" },
];

/** The networks on which players may sign in: the site's own, or the usual ones. */
export function walletNetworks(): readonly WalletNetwork[] {
  const { networks } = siteConfig().features.walletConnect;
  // No wallet knows a chain without a number, and one such entry would spoil the whole offer.
  const usable = networks.filter(({ chainId }) => /^\d+$/.test(chainId));
  return usable.length > 0 ? usable : usualNetworks;
}

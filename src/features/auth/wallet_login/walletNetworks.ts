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

/** The networks for login: the site's own, or the defaults. */
export function walletNetworks(): readonly WalletNetwork[] {
  const { networks } = siteConfig().features.walletConnect;
  // Wallets reject all networks if one has a chain id that is no number.
  const usable = networks.filter(({ chainId }) => /^\d+$/.test(chainId));
  return usable.length > 0 ? usable : usualNetworks;
}

const items = ["velmo", "orrin", "card", "tolvi"].map((name) => ({
  name,
  src: `/pictures/payments/${name}`,
}));

/** Who the site says pays the money out. */
export const siteProviders = {
  withdrawal_providers: {
    enabled: true,
    header: "WALLET.PROVIDERS.WITHDRAWAL",
    items,
    footer: "WALLET.PROVIDERS.OWN_ACCOUNT",
  },
};

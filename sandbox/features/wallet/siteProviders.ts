const items = ["velmo", "orrin", "card", "tolvi"].map((name) => ({
  name,
  src: `/pictures/payments/${name}`,
}));

/** Site settings: the provider that pays out withdrawals. */
export const siteProviders = {
  withdrawal_providers: {
    enabled: true,
    header: "WALLET.PROVIDERS.WITHDRAWAL",
    items,
    footer: "WALLET.PROVIDERS.OWN_ACCOUNT",
  },
};

// Filters that several game lists share.

/** The markets that a card can show: who wins, and the main line of handicaps and of totals. */
export const headMarketCondition = {
  "@or": [
    { display_key: "WINNER", display_sub_key: "MATCH" },
    { display_key: "HANDICAP", display_sub_key: "MATCH", main_order: 1 },
    { display_key: "TOTALS", display_sub_key: "MATCH", main_order: 1 },
  ],
};

/** Only the market of the winner. */
export const winnerMarketCondition = {
  type: { "@in": ["P1P2", "P1XP2"] },
  display_key: "WINNER",
  display_sub_key: "MATCH",
};

/** Games that haven't begun, and live ones that are also listed among them. */
export const upcomingGameCondition = {
  "@or": [{ type: { "@in": [0, 2] } }, { visible_in_prematch: 1, type: 1 }],
};

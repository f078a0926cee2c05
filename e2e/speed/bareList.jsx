/*
 * Registers an app that fills the screen with one list of 500 made-up games. The data is built
 * once on loading and nothing holds state, so the work while scrolling comes from the list and its
 * rows alone. The calendar and live list benchmarks read this source as text, export it as a page
 * and scroll it in turn with the real one, as the lower side of their ratio. A change to a row
 * here therefore shifts the results of both.
 */
import { FlashList } from "@shopify/flash-list";
import { registerRootComponent } from "expo";
import { Pressable, StyleSheet, Text, View } from "react-native";

// What a list of games costs at least: rows of the same look whose games never change. It's built as
// an app of its own, which knows nothing of ours.

const games = Array.from({ length: 500 }, (_, index) => ({
  id: index,
  teams: [`Home team ${index}`, `Away team ${index}`],
  prices: [
    ["1", (1.1 + (index % 90) / 10).toFixed(2)],
    ["X", (3.4 + (index % 90) / 10).toFixed(2)],
    ["2", (5.2 + (index % 90) / 10).toFixed(2)],
  ],
}));

/**
 * Ids are the array's indexes, so the keys are unique; the list wants them as strings.
 */
const keyOf = ({ id }) => String(id);

/**
 * Everything shown derives from the id, so neighbouring rows differ in their texts but not in
 * their structure. Game 50 shows minute 5 (50 % 45), +10 (50 % 20), a score of 2 for both teams
 * (50 % 4) and the prices 6.10, 8.40 and 10.20. The buttons have no handlers.
 */
const renderItem = ({ item: { id, teams, prices } }) => (
  <View style={styles.card}>
    <Pressable role="button" style={styles.summary}>
      <View style={styles.info}>
        <Text style={styles.time}>1st half {id % 45}&apos;</Text>
        <View style={styles.icon} />
        <Text style={styles.count}>+{id % 20}</Text>
      </View>
      {teams.map((team) => (
        <View key={team} style={styles.team}>
          <View style={styles.logo} />
          <Text numberOfLines={1} style={styles.name}>
            {team}
          </Text>
          <Text style={styles.score}>{id % 4}</Text>
        </View>
      ))}
    </Pressable>
    <View style={styles.prices}>
      {prices.map(([outcome, price]) => (
        <Pressable key={outcome} role="button" style={styles.price}>
          <Text style={styles.outcome}>{outcome}</Text>
          <Text style={styles.odds}>{price}</Text>
        </Pressable>
      ))}
    </View>
  </View>
);

/**
 * The card's fixed height is the sum of its parts: 8 + 8 padding, 20 for the info, 2 × 22 for the
 * teams, 6 margin, 40 for the prices and 1 for the border make 127. Change one of them and the
 * card's height has to follow.
 */
const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: "#0B0715" },
  card: { height: 127, paddingVertical: 8, borderBottomWidth: 1, borderColor: "#FFFFFF1A" },
  summary: { paddingHorizontal: 16, marginBottom: 6 },
  info: { height: 20, flexDirection: "row", alignItems: "center", gap: 8 },
  time: { fontSize: 12, lineHeight: 16, fontWeight: 600, color: "#FB4747" },
  icon: { width: 16, height: 16, borderRadius: 8, backgroundColor: "#A39DB8" },
  count: { fontSize: 12, lineHeight: 16, color: "#A39DB8", marginStart: "auto" },
  team: { height: 22, flexDirection: "row", alignItems: "center", gap: 8 },
  logo: { width: 20, height: 20, borderRadius: 10, backgroundColor: "#2C60B9" },
  name: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: 500, color: "#FFFFFF" },
  score: { fontSize: 14, lineHeight: 20, fontWeight: 700, color: "#FFFFFF" },
  prices: { height: 40, flexDirection: "row", gap: 4, marginHorizontal: 8 },
  price: {
    flex: 1,
    height: 40,
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: "#231D31",
  },
  outcome: { fontSize: 13, lineHeight: 16, fontWeight: 600, color: "#A39DB8" },
  odds: { fontSize: 14, lineHeight: 20, fontWeight: 600, color: "#FFFFFF", marginStart: "auto" },
});

// The page is pinned to the edges of the screen, which gives the list a bounded height: it needs
// one to draw only the rows near the visible part.
registerRootComponent(() => (
  <View style={styles.page}>
    <FlashList data={games} keyExtractor={keyOf} renderItem={renderItem} />
  </View>
));

import { FlashList } from "@shopify/flash-list";
import { registerRootComponent } from "expo";
import { Image } from "expo-image";
import { Pressable, StyleSheet, Text, View } from "react-native";

// What a grid of casino games costs at least: tiles of the same look that are all there from the start.
// It's built as an app of its own, which knows nothing of ours.

const games = Array.from({ length: 3000 }, (_, index) => 1001 + index);

const renderItem = ({ item: id }) => (
  <View style={styles.cell}>
    <Pressable role="button" style={styles.tile}>
      <Image source={`/pictures/casino/${id}`} style={styles.picture} />
      <View style={styles.caption}>
        <Text numberOfLines={2} style={styles.name}>
          Game {id}
        </Text>
        <Text style={styles.limit}>0.1-{id % 100} €</Text>
      </View>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: "#0B0715" },
  cell: { height: 168, paddingTop: 8, paddingHorizontal: 4 },
  tile: { flex: 1 },
  picture: { flex: 1, borderRadius: 5, backgroundColor: "#181324" },
  caption: {
    height: 32,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 8,
  },
  name: { flex: 1, fontSize: 12, lineHeight: 14, fontWeight: 500, color: "#FFFFFF" },
  limit: { fontSize: 12, lineHeight: 16, color: "#A39DB8" },
});

registerRootComponent(() => (
  <View style={styles.page}>
    <FlashList data={games} numColumns={2} keyExtractor={String} renderItem={renderItem} />
  </View>
));

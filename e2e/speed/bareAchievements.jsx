/*
 * Shows a bar that opens and closes a three-column list of 300 badges. The list is mounted only
 * while `isOpen` is true, so each opening builds it from scratch. The bar's label changes along
 * with it, from "Achievements" to "Back".
 */
import { FlashList } from "@shopify/flash-list";
import { registerRootComponent } from "expo";
import { Image } from "expo-image";
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";

// What a grid of achievements costs at least: cells of the same look that do nothing. It's built as an
// app of its own, which knows nothing of ours.

const badges = Array.from({ length: 300 }, (_, index) => index);

/**
 * The benchmark puts the photo server's address before the first mention of the picture path in
 * this file's text. Don't write that path anywhere above its use here, not even in a comment, or
 * the pictures would lose their address.
 */
const renderItem = ({ item: id }) => (
  <Pressable role="button" style={styles.card}>
    <Image source={`/pictures/${id}`} contentFit="contain" style={styles.picture} />
    <View style={styles.line}>
      <View style={styles.done} />
    </View>
    <Text numberOfLines={2} style={styles.title}>
      Badge {id}
    </Text>
  </Pressable>
);

function Page() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.page}>
      <Pressable role="button" onPress={() => setIsOpen(!isOpen)} style={styles.bar}>
        <Text style={styles.title}>{isOpen ? "Back" : "Achievements"}</Text>
      </Pressable>
      {isOpen && (
        <FlashList data={badges} numColumns={3} keyExtractor={String} renderItem={renderItem} />
      )}
    </View>
  );
}

/**
 * The card's fixed height of 152 has room for a title of two lines: 8 + 80 + 10 + 4 + 6 + 28 =
 * 136.
 */
const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: "#0B0715" },
  bar: { height: 56, padding: 16 },
  card: { height: 152, alignItems: "center", paddingTop: 8 },
  picture: { width: 80, height: 80 },
  line: { width: 64, height: 4, marginTop: 10, borderRadius: 2, backgroundColor: "#362F47" },
  done: { width: "40%", height: 4, borderRadius: 2, backgroundColor: "#0FA968" },
  title: { marginTop: 6, fontSize: 12, lineHeight: 14, fontWeight: 500, color: "#FFFFFF" },
});

registerRootComponent(Page);

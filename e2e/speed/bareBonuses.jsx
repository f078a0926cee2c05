/*
 * Shows a bar that opens and closes a list of 200 bonuses, all made from constant data without any
 * request. `Page` mounts the list only while `isOpen` is true, so closing it discards the rows and
 * the next opening creates them again. The rows have buttons without handlers, which still cost
 * what pressable elements cost.
 */
import { FlashList } from "@shopify/flash-list";
import { registerRootComponent } from "expo";
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";

// What a list of bonuses costs at least: rows of the same look that do nothing. It's built as an app of
// its own, which knows nothing of ours.

const bonuses = Array.from({ length: 200 }, (_, index) => ({
  id: index,
  name: `Free bet for round ${index + 1}`,
}));

/**
 * List keys must be strings, while the ids are numbers from 0 to 199. The name counts from 1, so
 * id 0 is round 1.
 */
const keyOf = ({ id }) => String(id);

/**
 * The first button fills the whole row and lies below the later elements. `box-none` on the texts'
 * container lets presses on its empty parts through to that button, while elements inside can
 * still take their own.
 */
const renderItem = ({ item: { id, name } }) => (
  <View style={styles.row}>
    <Pressable role="button" aria-label={name} style={StyleSheet.absoluteFill} />
    <View style={styles.texts}>
      <View style={styles.line}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <Text style={styles.title}>10.00 €</Text>
        <View style={styles.arrow} />
      </View>
      <View style={styles.line}>
        <View style={styles.icon} />
        <Text style={styles.status}>Yours to claim</Text>
      </View>
      <View style={styles.line}>
        <Text style={styles.date}>Until 16.03.2026, 23:59</Text>
        <Pressable role="button" style={styles.line}>
          <Text style={styles.number}>No. {id}</Text>
          <View style={styles.copy} />
        </Pressable>
      </View>
    </View>
    <Pressable role="button" style={styles.button}>
      <Text style={styles.title}>Claim</Text>
    </Pressable>
  </View>
);

function Page() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.page}>
      <Pressable role="button" onPress={() => setIsOpen(!isOpen)} style={styles.bar}>
        <Text style={styles.title}>{isOpen ? "Back" : "Bonuses"}</Text>
      </Pressable>
      {isOpen && <FlashList data={bonuses} keyExtractor={keyOf} renderItem={renderItem} />}
    </View>
  );
}

const title = { fontSize: 16, lineHeight: 24, fontWeight: 600, color: "#FFFFFF" };
/**
 * A radius of 99 is more than half of any size used here, so the square becomes a circle: at size
 * 20, a radius of 10 would do.
 */
const circle = (size) => ({
  width: size,
  height: size,
  borderRadius: 99,
  backgroundColor: "#A39DB8",
});

/**
 * With a name of one line, a row is 141 high: texts of 24 + 20 + 16 with two gaps of 4 make 68,
 * then come a gap of 8, the button's 40, padding of 24 and the border's 1. A second line of the
 * name adds 24.
 */
const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: "#0B0715" },
  bar: { height: 56, padding: 16 },
  row: {
    gap: 8,
    paddingHorizontal: 8,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: "#FFFFFF1A",
  },
  texts: { gap: 4, paddingHorizontal: 8, pointerEvents: "box-none" },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  title,
  name: { ...title, flex: 1 },
  arrow: circle(12),
  icon: circle(20),
  copy: circle(16),
  status: { fontSize: 13, lineHeight: 16, fontWeight: 600, color: "#FFFFFF" },
  date: { flex: 1, fontSize: 13, lineHeight: 16, color: "#A39DB8" },
  number: { fontSize: 12, lineHeight: 16, color: "#8D889C" },
  button: {
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 5,
    borderColor: "#D80D83",
  },
});

registerRootComponent(Page);

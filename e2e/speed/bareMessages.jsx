/*
 * Registers an app with a bar on top that opens and closes a list of 1,000 fixed messages. The
 * list is mounted only while open, so each tap on the bar pays for building it again, which is
 * what the opening time measures. The benchmark finds its way by roles and texts: it clicks the
 * first button of the document, waits for a button with the message's subject, and leaves through
 * "Back".
 */
import { FlashList } from "@shopify/flash-list";
import { registerRootComponent } from "expo";
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";

// What a list of messages costs at least: rows of the same look that do nothing. It's built as an app of
// its own, which knows nothing of ours.

const messages = Array.from({ length: 1000 }, (_, index) => ({
  id: index,
  subject: `Your bets of week ${index}`,
  date: `${(index % 28) + 1}/12/2026`,
  preview: "Seven bets, two of them won.",
}));

const keyOf = ({ id }) => String(id);

/**
 * The delete button comes first and is positioned absolutely, so the row drawn after it covers it.
 * The subject has to stay inside an element with the button role, since the benchmark looks for
 * its text only in those.
 */
const renderItem = ({ item: { subject, date, preview } }) => (
  <View>
    <Pressable role="button" style={styles.delete}>
      <View style={styles.icon} />
    </Pressable>
    <View style={styles.row}>
      <Pressable role="button" style={styles.content}>
        <View style={styles.head}>
          <Text numberOfLines={1} style={styles.subject}>
            {subject}
          </Text>
          <Text style={styles.date}>{date}</Text>
        </View>
        <Text numberOfLines={6} style={styles.preview}>
          {preview}
        </Text>
      </Pressable>
    </View>
  </View>
);

function Page() {
  const [isOpen, setIsOpen] = useState(false);
  // The bar must remain the first button in the document, as the benchmark opens the list by
  // clicking that one, and must read "Back" while the list is open.
  return (
    <View style={styles.page}>
      <Pressable role="button" onPress={() => setIsOpen(!isOpen)} style={styles.bar}>
        <Text style={styles.subject}>{isOpen ? "Back" : "Messages"}</Text>
      </Pressable>
      {isOpen && <FlashList data={messages} keyExtractor={keyOf} renderItem={renderItem} />}
    </View>
  );
}

/**
 * The row's opaque background, the same as the page's, is what hides the delete button beneath it.
 */
const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: "#0B0715" },
  bar: { height: 56, padding: 16 },
  delete: { position: "absolute", top: 0, bottom: 0, end: 0, width: "20%", padding: 24 },
  icon: { width: 24, height: 24, borderRadius: 12, backgroundColor: "#FB4747" },
  row: { borderBottomWidth: 1, borderColor: "#FFFFFF1A", backgroundColor: "#0B0715" },
  content: { paddingHorizontal: 16, paddingVertical: 12, gap: 2 },
  head: { flexDirection: "row", alignItems: "center", gap: 12 },
  subject: { flex: 1, fontSize: 16, lineHeight: 22, fontWeight: 600, color: "#FFFFFF" },
  date: { fontSize: 12, lineHeight: 16, color: "#A39DB8" },
  preview: { fontSize: 14, lineHeight: 20, color: "#A39DB8" },
});

registerRootComponent(Page);

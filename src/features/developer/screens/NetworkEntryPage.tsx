/*
 * Shows the entry held by `NetworkDebugController` as a tree, with its name as the title. Nothing
 * is passed to the page itself, so without an entry the title is empty and the tree is left out.
 */
import { StyleSheet, View } from "react-native";
import { useController } from "@/core/state/useController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { JsonTree } from "../components/JsonTree";
import { contentOf, nameOf } from "../describeEntry";
import { NetworkDebugController } from "../NetworkDebugController";

/** One message of the log, in full. */
export function NetworkEntryPage() {
  const entry = useController(NetworkDebugController, (it) => it.entry);
  return (
    <View style={styles.page}>
      <MainAppBar title={entry ? nameOf(entry) : ""} />
      {entry && <JsonTree value={contentOf(entry)} />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

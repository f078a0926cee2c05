/*
 * Draws one log entry as a tappable row: an arrow for its direction, its name, and the shortened
 * text from describeEntry. It is memoized, so it renders again only when it gets another entry or
 * another onTap, which matters in a list that changes with each new message.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { NetworkLogEntry } from "@/core/backend/NetworkLogEntry";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { AppText } from "@/ui_kit/text/AppText";
import { describeEntry } from "../describeEntry";

interface Props {
  readonly entry: NetworkLogEntry;
  /** Pass a stable function, so that the row doesn't re-render. */
  readonly onTap: (entry: NetworkLogEntry) => void;
}

/** A message. The arrow goes up for requests, and down for answers. Only failures are red. */
export const NetworkLogRow = memo(function NetworkLogRow({ entry, onTap }: Props) {
  const { name, text } = describeEntry(entry);
  const isAnswer = entry.kind === "response";
  // The check of the kind must come first, since only responses have an answer. An error that is
  // missing, or anything but true, doesn't count as a failure, just as in contentOf.
  const hasFailed = isAnswer && entry.answer.error === true;
  // The name is cut after two lines, while the text needs no such limit, because describeEntry has
  // already shortened it to 160 characters and the dots.
  return (
    <>
      <CustomTapArea onTap={() => onTap(entry)} style={styles.row}>
        <AppIcon
          name={isAnswer ? "arrowDown" : "arrowUp"}
          size={20}
          color={hasFailed ? "errorText" : isAnswer ? "positive" : "iconSecondary"}
        />
        <View style={styles.words}>
          <AppText weight={600} color={hasFailed ? "errorText" : "textPrimary"} numberOfLines={2}>
            {name}
          </AppText>
          <AppText size="small" color="textSecondary">
            {text}
          </AppText>
        </View>
      </CustomTapArea>
      <HairlineDivider />
    </>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  words: { flex: 1 },
});

/*
 * Turns a value of unknown shape into a flat array of lines and draws them in a FlashList, which
 * mounts only the rows around the visible part, so that large answers stay usable. The sole state
 * is the set of paths that were tapped; jsonLines works out from it which parts are open. A tap on
 * a foldable line hands its path back up, the set changes, and the lines are computed anew.
 */
import { FlashList } from "@shopify/flash-list";
import { useCallback, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { type JsonLine, jsonLines } from "../jsonLines";

/** A message as a tree that can be folded. */
export function JsonTree({ value }: { readonly value: unknown }) {
  // Paths whose folding differs from the default, not the open ones: a touched path closes if
  // jsonLines would open it, and opens if it would fold it.
  const [touched, setTouched] = useState<ReadonlySet<string>>(new Set());
  const lines = useMemo(() => jsonLines(value, touched), [value, touched]);
  const toggle = useCallback((path: string) => {
    setTouched((former) => {
      // Nothing filtered out means that the path was new. From {a, b}, tapping b leaves one path,
      // fewer than two, so {a} stays; tapping c leaves two, so c is added. It must be a new Set,
      // as React ignores a state that is the same object.
      const others = [...former].filter((one) => one !== path);
      return new Set(others.length < former.size ? others : [...former, path]);
    });
  }, []);
  return (
    <FlashList
      data={lines}
      keyExtractor={({ path }) => path}
      renderItem={({ item }) => <Line line={item} onToggled={toggle} />}
      contentContainerStyle={styles.list}
    />
  );
}

interface LineProps {
  readonly line: JsonLine;
  readonly onToggled: (path: string) => void;
}

function Line({ line, onToggled }: LineProps) {
  const { path, depth, name, text, isOpen } = line;
  // The indent stops growing at depth 8, with 16 + 160 = 176, so that deep lines keep room for
  // their text.
  const paddingStart = 16 + 20 * Math.min(depth, 8);
  // Compare with undefined, not with a falsy value: false is a folded line, which must stay
  // tappable. The empty chevron box keeps names aligned with those of foldable lines.
  if (isOpen === undefined) {
    return (
      <View style={[styles.line, { paddingStart }]}>
        <View style={styles.chevron} />
        <AppText color="textSecondary" style={styles.text}>
          {name}
          {"  "}
          <AppText weight={600} selectable>
            {text}
          </AppText>
        </AppText>
      </View>
    );
  }
  // For a foldable line, the text is the number of its parts as a string, hence the comparison
  // with "1".
  return (
    <CustomTapArea
      aria-expanded={isOpen}
      onTap={() => onToggled(path)}
      style={[styles.line, styles.fold, { paddingStart }]}
    >
      <View style={styles.chevron}>
        <AppIcon name={isOpen ? "chevronDown" : "chevronForward"} size={12} color="iconSecondary" />
      </View>
      <AppText color="textSecondary" style={styles.text}>
        {name}
        {"  "}
        {text === "1"
          ? translate("DEVELOPER.ENTRY")
          : translate("DEVELOPER.ENTRIES", { count: text })}
      </AppText>
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  list: { paddingVertical: 8 },
  line: { flexDirection: "row", gap: 4, paddingEnd: 16, paddingVertical: 4 },
  fold: { minHeight: 44, alignItems: "center" },
  chevron: { width: 16, alignItems: "center" },
  text: { flex: 1 },
});

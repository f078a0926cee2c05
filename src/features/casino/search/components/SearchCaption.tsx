/*
 * Renders the status line of a search: a fixed text while it runs or has no result, else a
 * translated sentence with the count and the searched text in bold.
 */
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { AppText } from "@/ui_kit/text/AppText";
import type { FoundGames } from "../CasinoSearchController";
import { countFound } from "./useFoundCount";

interface Props {
  readonly found?: FoundGames;
  readonly isSearching: boolean;
}

/** Says how many games were found for which text, or that a search is running. */
export function SearchCaption({ found, isSearching }: Props) {
  if (isSearching || !found) {
    return (
      <AppText role="status" color="textSecondary" style={styles.caption}>
        {translate("SEARCH.SEARCHING")}
      </AppText>
    );
  }
  return <FoundCaption found={found} />;
}

function FoundCaption({ found: { text, games } }: { readonly found: FoundGames }) {
  // Listens to the games themselves, so the count follows as further pages load.
  const count = useNotifier(games, countFound);
  if (count === 0) return null;
  const key = `SEARCH.CASINO_SEARCH.SEARCH_DESCRIPTION${count === 1 ? "_ONE" : ""}`;
  // For 2 games, `write("|")` may give "2 games for “|”", which splits into the parts around the
  // bold text. The typed text is never split, so it may contain the mark.
  const write = (text: string) => translate(key, { counter: `${count}`, text });
  // Emphasises the searched text, wherever the translation puts it.
  const [before, after] = write(mark).split(mark);
  return (
    <AppText
      role="status"
      color="textSecondary"
      style={styles.caption}
      testID={`SearchCasino_${write(text)}`}
    >
      {before}
      <AppText weight={600}>{text}</AppText>
      {after}
    </AppText>
  );
}

/**
 * Translations must not contain this character themselves: just the first two pieces of the split
 * are shown.
 */
const mark = "|";

const styles = StyleSheet.create({
  caption: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 4 },
});

/*
 * Lists the featured competitions in one of two looks, chips or rows, chosen by the site's
 * settings. A shortened list comes first, and a button switches between it and the whole one. Both
 * looks take the same props, so one loop renders either, and only the frame around the items
 * differs.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { SmallButton } from "@/ui_kit/buttons/SmallButton";
import { SectionTitle } from "@/ui_kit/rows/SectionTitle";
import type { PopularCompetitionRow } from "../PopularCompetitionRows";
import { PopularCompetitionsController } from "../PopularCompetitionsController";
import { CompetitionChip } from "./CompetitionChip";
import { CompetitionLink } from "./CompetitionLink";
import { openCompetition } from "./openCompetition";

interface Props {
  /** By default opens the competition's games. */
  readonly onPick?: (competition: PopularCompetitionRow) => void;
}

/** How many are shown before the player expands the list. */
const min = { chips: 8, rows: 5 };

/** Competitions featured by the site. Renders nothing if there are none. */
export function PopularCompetitions({ onPick = open }: Props) {
  const all = useController(PopularCompetitionsController, ({ rows }) => rows);
  const [isOpen, setOpen] = useState(false);
  // Comes after the hooks, which have to run in each render, even while there is nothing to show.
  if (all.length === 0) return null;
  const look = siteConfig().features.prematchHighlights.popularCompetitionsListStyle
    ? "rows"
    : "chips";
  // With 12 competitions, chips start with 8 and rows with 5, each followed by the button. With
  // exactly 8, chips show them all and need no button.
  const shown = isOpen ? all : all.slice(0, min[look]);
  const Item = look === "rows" ? CompetitionLink : CompetitionChip;
  // Built once and placed into either frame below, so the button is part of the strip and scrolls
  // along with the chips.
  const items = (
    <>
      {shown.map((competition) => (
        <Item key={competition.id} competition={competition} onTap={onPick} />
      ))}
      {all.length > min[look] && (
        <View style={look === "rows" && styles.toggle}>
          <SmallButton
            text={translate(isOpen ? "SEARCH.SHOW_LESS" : "SEARCH.SHOW_MORE")}
            onTap={() => setOpen(!isOpen)}
          />
        </View>
      )}
    </>
  );
  // Once expanded, the chips leave the scrolling strip and wrap onto several lines, so that the
  // whole list can be seen at once.
  return (
    <View>
      <SectionTitle title={translate("SPORT.PRE_MATCH.HIGHLIGHTS.POPULAR_COMPETITIONS.TITLE")} />
      {look === "chips" && !isOpen ? (
        // The chips scroll on a single line, so that the sections below stay in view.
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.strip}
        >
          {items}
        </ScrollView>
      ) : (
        <View style={look === "chips" && styles.chips}>{items}</View>
      )}
    </View>
  );
}

/**
 * The default for `onPick`. It may stand below the component, since the default is read only when
 * the component renders, after the module has loaded.
 */
const open = (competition: PopularCompetitionRow) => openCompetition(competition.id, competition);

const styles = StyleSheet.create({
  strip: { gap: 8, paddingHorizontal: 8, paddingBottom: 8 },
  chips: { flexDirection: "row", flexWrap: "wrap", gap: 8, paddingHorizontal: 8, paddingBottom: 8 },
  toggle: { alignItems: "flex-start", padding: 8 },
});

/*
 * Shows filter bars, a bar that collapses above a scrolling list, and a filter sheet. The chip
 * strips and the chip group are controlled: they get the current choice and report a new one,
 * which is stored here and comes back on the next render. One result state stands behind three of
 * them, so they stay in step. The list itself isn't filtered by any choice.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CollapsingList } from "@/ui_kit/lists/CollapsingList";
import { ChipGroup } from "../choices/ChipGroup";
import { ChoiceChipStrip } from "../choices/ChoiceChipStrip";
import { FilterBar } from "../choices/FilterBar";
import { FilterSheet } from "../choices/FilterSheet";
import { CustomTextField } from "../fields/CustomTextField";
import { CollapsingFrame } from "../frames/CollapsingFrame";
import { LinkRow } from "../rows/LinkRow";
import { EdgeToEdge } from "./EdgeToEdge";
import { GallerySection } from "./GallerySection";

/**
 * The labels are the values themselves, so String is enough as labelOf and the initial state has
 * to match an entry exactly.
 */
const periods = ["24 hours", "7 days", "30 days"];
/**
 * "All" stands for no filter. The sheet compares with it and resets to it, so a change of this
 * word has to be made in those places and in the initial state too.
 */
const results = ["All", "Open", "On hold", "Won", "Lost", "Cashed out", "Returned"];
/**
 * Twelve falling numbers, from 90417338 down to 90417327, enough rows to scroll.
 */
const bets = Array.from({ length: 12 }, (_, i) => 90_417_338 - i);
/**
 * Taps on rows, on the sheet's close and apply and on the bars' extra button end here.
 */
const doNothing = () => undefined;

/** Filters for lists. */
export function FiltersGallery() {
  const [period, setPeriod] = useState("7 days");
  // Shared by the second bar, the collapsing bar and the sheet: choosing "Won" in one marks it in
  // all three. While it is "All" the sheet gets no onReset, as there is nothing to reset.
  const [result, setResult] = useState("All");
  const [betId, setBetId] = useState("");
  const [isRefreshing, setRefreshing] = useState(false);
  return (
    <EdgeToEdge>
      <GallerySection title="Filter bar: usual, and with more set in its sheet">
        <FilterBar moreCount={0} onMore={doNothing}>
          <ChoiceChipStrip items={periods} current={period} labelOf={String} onSelect={setPeriod} />
        </FilterBar>
        <FilterBar moreCount={2} onMore={doNothing}>
          <ChoiceChipStrip items={results} current={result} labelOf={String} onSelect={setResult} />
        </FilterBar>
      </GallerySection>
      <GallerySection title="Filter bar that goes while the list below is scrolled down">
        <View style={styles.page}>
          <CollapsingFrame
            top={
              <FilterBar moreCount={0} onMore={doNothing} icon="calendar">
                <ChoiceChipStrip
                  items={results}
                  current={result}
                  labelOf={String}
                  onSelect={setResult}
                />
              </FilterBar>
            }
          >
            <CollapsingList
              data={bets}
              renderItem={({ item }) => <LinkRow title={`Bet ${item}`} onTap={doNothing} />}
              refreshing={isRefreshing}
              onRefresh={() => setRefreshing(true)}
            />
          </CollapsingFrame>
        </View>
      </GallerySection>
      <GallerySection title="Filter sheet">
        <FilterSheet
          onClose={doNothing}
          onReset={result === "All" ? undefined : () => setResult("All")}
          applyText="Show bets"
          onApply={doNothing}
        >
          <ChipGroup
            label="Result"
            items={results}
            current={result}
            labelOf={String}
            onSelect={setResult}
          />
          <CustomTextField
            label="Bet ID"
            hint="Finds a single bet"
            value={betId}
            onChanged={setBetId}
          />
        </FilterSheet>
      </GallerySection>
    </EdgeToEdge>
  );
}

/**
 * The list needs a bounded height to scroll inside the page; without it, it could grow to its full
 * length and the bar would have no reason to collapse.
 */
const styles = StyleSheet.create({ page: { height: 240 } });

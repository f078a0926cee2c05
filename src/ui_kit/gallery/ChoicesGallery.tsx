/*
 * Shows the controls for choosing, all of them working. Check boxes and switches share one flag,
 * the radio row, chips and segments each have their own state, and the list of countries gets its
 * state from useSelection. Controls that are not available have a fixed value and ignore the flag.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { ChoiceChipStrip } from "../choices/ChoiceChipStrip";
import { CustomCheckBox } from "../choices/CustomCheckBox";
import { CustomSwitchWidget } from "../choices/CustomSwitchWidget";
import { SegmentedControl } from "../choices/SegmentedControl";
import { SelectList } from "../choices/SelectList";
import { useSelection } from "../choices/useSelection";
import { RadioOptionRow } from "../rows/RadioOptionRow";
import { GallerySection } from "./GallerySection";

/**
 * Plain strings that are item and label in one, which is why the chips can use String as labelOf.
 */
const bets = ["All", "Open", "Won", "Lost", "Cashed out", "Rejected"];
const countries = ["Northern Isles", "Velmora", "Saltmarsh"];

const options = [
  { value: "chosen", label: "Chosen" },
  { value: "other", label: "Other" },
];
/**
 * Only the first has a count, to show a segment with a number beside one without.
 */
const segments = [
  { value: "live", label: "Live", count: 157 },
  { value: "upcoming", label: "Upcoming" },
];

export function ChoicesGallery() {
  // Drives four controls. Those labelled Off show the opposite and turn the reported value round
  // again: switching one on reports true and sets the flag to false, which switches off its
  // partner.
  const [isOn, setOn] = useState(true);
  // Holds an option's value, not its label; the same goes for the segment below.
  const [option, setOption] = useState("chosen");
  const [bet, setBet] = useState("Open");
  const [segment, setSegment] = useState("live");
  // The selection travels as one object, so the list needs no separate value and callback.
  const country = useSelection({ items: countries, initial: "Velmora" });
  return (
    <GallerySection title="Choices">
      <View style={styles.row}>
        <CustomCheckBox label="On" isSelected={isOn} onChanged={setOn} />
        <CustomCheckBox label="Off" isSelected={!isOn} onChanged={(off) => setOn(!off)} />
        <CustomCheckBox label="Not available" isSelected isEnabled={false} onChanged={setOn} />
      </View>
      <View style={styles.row}>
        <RadioOptionRow options={options} selected={option} onChanged={setOption} />
      </View>
      <View style={styles.column}>
        <CustomSwitchWidget label="On" value={isOn} onChanged={setOn} />
        <CustomSwitchWidget label="Off" value={!isOn} onChanged={(off) => setOn(!off)} />
        <CustomSwitchWidget label="Not available" value isEnabled={false} />
      </View>
      <ChoiceChipStrip items={bets} current={bet} labelOf={String} onSelect={setBet} />
      <SegmentedControl segments={segments} selected={segment} onChanged={setSegment} />
      <SelectList selection={country} isEmbedded />
    </GallerySection>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 24, padding: 8 },
  column: { gap: 16, padding: 8 },
});

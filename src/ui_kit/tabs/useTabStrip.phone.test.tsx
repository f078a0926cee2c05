/*
 * Sends made-up layout events to a strip of five tabs and reads the resulting gap from their
 * styles.
 */
import { afterEach, expect, test } from "@jest/globals";
import { cleanup, fireEvent, render, screen } from "@testing-library/react-native/pure";
import { ScrollView, StyleSheet, View } from "react-native";
import { useTabStrip } from "./useTabStrip";

afterEach(cleanup);

function Strip() {
  const strip = useTabStrip(0);
  return (
    <ScrollView {...strip.list} horizontal testID="strip">
      {["a", "b", "c", "d", "e"].map((name, index) => (
        <View key={name} {...strip.item(index)} testID={name} />
      ))}
    </ScrollView>
  );
}

const layout = (testID: string, width: number) =>
  fireEvent(screen.getByTestId(testID), "layout", { nativeEvent: { layout: { x: 0, width } } });

test("tabs move closer if the next one would be off the screen", async () => {
  await render(<Strip />);
  await layout("strip", 390);
  // The tabs report in reverse order: until `a` is known, no width counts and the gap stays 0.
  // Then all five count at once.
  for (const name of ["e", "d", "c", "b", "a"]) await layout(name, 96);
  const gapOf = (name: string) =>
    StyleSheet.flatten(screen.getByTestId(name).props.style)?.marginStart;
  // The first tab's style is `false`, which flattens to undefined: the gap is only applied from
  // index 1 on.
  expect(["a", "b", "e"].map(gapOf)).toEqual([undefined, -6.5, -6.5]);
});

/*
 * Checks the arithmetic and the timing of the hook's scrolling. Ten items of 100 points each stand
 * in a strip that shows 300 of their 1000 points. The test fires the measurements by hand, since
 * no real layout takes place, and reads the results from a mocked `scrollTo`.
 */
import { afterEach, expect, jest, test } from "@jest/globals";
import { cleanup, fireEvent, render, screen } from "@testing-library/react-native/pure";
import { ScrollView, View } from "react-native";
import { useCentredItem } from "./useCentredItem";

afterEach(cleanup);

function Strip({ selected }: { readonly selected: number }) {
  const centred = useCentredItem(selected);
  return (
    <ScrollView {...centred.list} horizontal testID="strip">
      {Array.from({ length: 10 }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they never change places.
        <View key={index} {...centred.item(index)} testID={`item ${index}`} />
      ))}
    </ScrollView>
  );
}

const layout = (testID: string, x: number, width: number) =>
  fireEvent(screen.getByTestId(testID), "layout", { nativeEvent: { layout: { x, width } } });

test("centres the selected item at the start and after each selection", async () => {
  const scrollTo = jest.spyOn(ScrollView.prototype, "scrollTo").mockReturnValue(undefined);
  const view = await render(<Strip selected={5} />);
  for (let index = 0; index < 10; index++) await layout(`item ${index}`, index * 100, 100);
  // The strip's own width is still missing, so nothing may scroll yet, although all items are
  // measured.
  await fireEvent(screen.getByTestId("strip"), "contentSizeChange", 1000, 48);
  expect(scrollTo).not.toHaveBeenCalled();
  await layout("strip", 0, 300);
  // Item 5 begins at 500, and 500 + (100 - 300) / 2 = 400.
  expect(scrollTo.mock.calls).toEqual([[{ x: 400, animated: false }]]);
  await view.rerender(<Strip selected={9} />);
  // Centring item 9 would need 800, but the content ends at 1000 - 300 = 700.
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 700, animated: true });
});

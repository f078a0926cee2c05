/*
 * Follows the height that the button is given while footers are laid out, removed, hidden with
 * their tab and shown again.
 */
import { afterEach, expect, test } from "@jest/globals";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react-native/pure";
import { Text } from "react-native";
import { ViewVisibility, ViewVisibilityProvider } from "@/core/navigation/ViewVisibility";
import { FabAwareFooter, FabFrame } from "./FabFrame";

afterEach(cleanup);

test("the button floats above all visible footers of a page", async () => {
  // Lives outside the tree, so the test can hide and show the tab without rendering the page anew.
  const tab = new ViewVisibility(true);
  const page = (...feet: readonly string[]) => (
    <FabFrame button={(footer) => <Text>{`${footer} up`}</Text>}>
      <ViewVisibilityProvider value={tab}>
        {feet.map((foot) => (
          <FabAwareFooter key={foot}>
            <Text>{foot}</Text>
          </FabAwareFooter>
        ))}
      </ViewVisibilityProvider>
    </FabFrame>
  );
  // Nothing is really laid out here, so each footer's view, the parent of its text, is told its
  // height by hand.
  const lay = (foot: string, height: number) =>
    fireEvent(screen.getByText(foot).parent!, "layout", { nativeEvent: { layout: { height } } });
  await render(page("bet", "notice"));
  await lay("bet", 90);
  await lay("notice", 70);
  expect(screen.getByText("160 up")).toBeTruthy();
  // The removed footer has to take back its 70, or the button would stay at 160.
  await screen.rerender(page("bet"));
  expect(screen.getByText("90 up")).toBeTruthy();
  await act(() => tab.setShown(false));
  expect(screen.getByText("0 up")).toBeTruthy();
  // No layout event follows, so the 90 can only come from the height that the footer remembered.
  await act(() => tab.setShown(true));
  expect(screen.getByText("90 up")).toBeTruthy();
});

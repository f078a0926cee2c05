import { afterEach, expect, test } from "@jest/globals";
import { cleanup, fireEvent, render, screen } from "@testing-library/react-native/pure";
import { Text } from "react-native";
import { FabAwareFooter, FabFrame } from "./FabFrame";

afterEach(cleanup);

test("the button floats above all footers of a page, and moves down when one unmounts", async () => {
  const page = (...feet: readonly string[]) => (
    <FabFrame button={(footer) => <Text>{`${footer} up`}</Text>}>
      {feet.map((foot) => (
        <FabAwareFooter key={foot}>
          <Text>{foot}</Text>
        </FabAwareFooter>
      ))}
    </FabFrame>
  );
  const lay = (foot: string, height: number) =>
    fireEvent(screen.getByText(foot).parent!, "layout", { nativeEvent: { layout: { height } } });
  await render(page("bet", "notice"));
  await lay("bet", 90);
  await lay("notice", 70);
  expect(screen.getByText("160 up")).toBeTruthy();
  await screen.rerender(page("bet"));
  expect(screen.getByText("90 up")).toBeTruthy();
});

import { act, fireEvent, render } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { setTexts } from "@/core/localization/translate";
import { navigator, openPage, openSheet } from "@/core/navigation/openPage";
import { RootNavigator } from "./RootNavigator";
import { en } from "./texts/en";

vi.mock("./routes", () => ({
  routes: {
    GamePage: async () =>
      function GamePage({
        arguments: { gameId },
        close,
      }: {
        arguments: { gameId: number };
        close(result: string): void;
      }) {
        return <button onClick={() => close("seen")}>Game {gameId}</button>;
      },
  },
}));

const settle = () => act(() => vi.advanceTimersByTimeAsync(1000));

beforeEach(() => setTexts(en));

test("pages load when first opened, get their arguments and give back their result", async () => {
  const view = render(<RootNavigator firstPage="LivePage" />);
  await settle();
  view.getByText("Almost there");

  const result = openPage("GamePage", { gameId: 71 });
  await settle();
  fireEvent.click(view.getByText("Game 71"));
  await settle();
  expect(await result).toBe("seen");
  expect(view.queryByText("Game 71")).toBeNull();
});

test("a page that the player leaves by going back closes without a result", async () => {
  const early = openSheet("GamePage", { gameId: 72 });
  const view = render(<RootNavigator firstPage="LivePage" />);
  await settle();
  view.getByText("Game 72");
  act(() => navigator.goBack());
  await settle();
  expect(await early).toBeUndefined();
});

test("a page that closes late leaves the one that lies over it by then", async () => {
  const view = render(<RootNavigator firstPage="LivePage" />);
  await settle();
  openSheet("GamePage", { gameId: 73 });
  openPage("GamePage", { gameId: 74 });
  await settle();
  fireEvent.click(view.getByText("Game 73"));
  await settle();
  view.getByText("Game 74");
  expect(view.queryByText("Game 73")).toBeNull();
});

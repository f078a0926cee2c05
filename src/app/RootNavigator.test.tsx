import { act, fireEvent, render } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { showAlert } from "@/core/feedback/showAlert";
import { setTexts } from "@/core/localization/translate";
import { navigator, openPage, openSheet } from "@/core/navigation/openPage";
import { AlertHost } from "@/shell/AlertHost";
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

test("another language draws the pages anew, where the player left them", async () => {
  const view = render(<RootNavigator firstPage="LivePage" revision={1} />);
  await settle();
  openPage("GamePage", { gameId: 75 });
  await settle();
  const drawn = view.getByText("Game 75");
  view.rerender(<RootNavigator firstPage="LivePage" revision={2} />);
  await settle();
  expect(view.getByText("Game 75")).not.toBe(drawn);
});

test("an alert holds the focus, and what lies behind gets it back", async () => {
  const view = render(
    <>
      <RootNavigator firstPage="LivePage" />
      <AlertHost />
    </>,
  );
  await settle();
  openPage("GamePage", { gameId: 76 });
  await settle();
  const behind = view.getByRole("button", { name: "Game 76" });
  behind.focus();
  act(() => showAlert("Log out?"));
  expect(view.queryByRole("button", { name: "Game 76" })).toBeNull();
  expect(behind.closest<HTMLElement>("[aria-hidden]")?.inert).toBe(true);
  expect(view.getByRole("alertdialog").contains(document.activeElement)).toBe(true);

  fireEvent.click(view.getByRole("button"));
  await settle();
  expect(document.activeElement).toBe(behind);
});

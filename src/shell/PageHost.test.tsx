/*
 * Checks that a tab page which throws while rendering is reported under its name, and that the
 * retry button draws it once it works again.
 */
import { act, fireEvent, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { takeErrors } from "~tests/reportedErrors";
import { PageHost, RoutesProvider } from "./PageHost";

test("a main tab that failed to draw is drawn again when the player wants it", async () => {
  vi.spyOn(console, "error").mockReturnValue();
  let isBroken = true;
  const HomePage = () => {
    if (isBroken) throw new Error("broken");
    return "Home";
  };
  const view = render(
    <RoutesProvider value={{ HomePage: async () => HomePage }}>
      <PageHost kind="tab" params={{ name: "HomePage" }} goBack={() => undefined} />
    </RoutesProvider>,
  );
  // The page's component comes from a promise, which has to settle before it can render and throw.
  await act(async () => {});
  expect(takeErrors()).toMatchObject([{ where: "HomePage" }]);
  isBroken = false;
  fireEvent.click(view.getByText("NETWORK_ERROR_PAGE.RETRY"));
  // Throws if the text is missing, so this is the assertion.
  view.getByText("Home");
});

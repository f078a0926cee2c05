/*
 * Renders three drawn components together and finds each by its role, and the page indicator by
 * its spoken name too.
 */
import { afterEach, test } from "@jest/globals";
import { cleanup, render, screen } from "@testing-library/react-native/pure";
import { StepBar } from "../frames/StepBar";
import { CountdownView } from "../text/CountdownView";
import { PageIndicator } from "./PageIndicator";

afterEach(cleanup);

// `getByRole` throws if nothing matches, so no `expect` is needed. It only finds elements that
// count as accessible.
test("meaningful drawings are accessible elements, which iPhones would skip otherwise", async () => {
  await render(
    <>
      <StepBar count={3} current={1} />
      <PageIndicator count={3} index={1} onChanged={() => undefined} />
      <CountdownView caption="Ends in" until={Date.now() + 60_000} />
    </>,
  );
  screen.getByRole("progressbar");
  // The index counts from 0 and the spoken name from 1, so index 1 of 3 is read as 2/3.
  screen.getByRole("img", { name: "2/3" });
  screen.getByRole("timer");
});

/*
 * Tests when the usual stakes appear and disappear as fields gain and lose the focus. Time is
 * moved by hand, so fake timers must be on before these tests run.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { KeyboardDockFrame } from "../frames/KeyboardDock";
import { PredefinedStakeTextField } from "./PredefinedStakeTextField";

function Stake() {
  const [stake, setStake] = useState("");
  const usual = <button onClick={() => setStake("25")}>25</button>;
  return <PredefinedStakeTextField value={stake} onChanged={setStake} predefinedStakes={usual} />;
}

test("the usual stakes are there for as long as the field is used, and for a tap on one of them", () => {
  render(
    <KeyboardDockFrame>
      <Stake />
    </KeyboardDockFrame>,
  );
  // `fireEvent` only sends the events, so the order of blur and click is the test's own: first the
  // blur, then the tap, as in a browser.
  const field = screen.getByRole<HTMLInputElement>("textbox");
  expect(screen.queryByText("25")).toBeNull();
  fireEvent.focus(field);
  const usual = screen.getByText("25");
  fireEvent.blur(field);
  // One millisecond before the pause of 200 ends, the button must still be there to take the tap.
  act(() => vi.advanceTimersByTime(199));
  fireEvent.click(usual);
  expect(field.value).toBe("25");
  act(() => vi.advanceTimersByTime(1));
  expect(screen.queryByText("25")).toBeNull();
});

test("the field focused last has the usual stakes, also on the way back", () => {
  const { rerender } = render(null);
  const show = () =>
    rerender(
      <KeyboardDockFrame>
        {["A", "B"].map((name) => (
          <PredefinedStakeTextField
            key={name}
            name={name}
            value=""
            onChanged={() => undefined}
            predefinedStakes={<i>{`Stakes ${name}`}</i>}
          />
        ))}
      </KeyboardDockFrame>,
    );
  show();
  // `queryByText` throws if several elements match, so this also checks that the stakes of two
  // fields are never shown together.
  const shown = () => screen.queryByText(/^Stakes/)?.textContent;
  // Moves the real focus, so the field that had it gets its blur and starts its pause.
  const focus = (name: string) => act(() => screen.getByLabelText(name).focus());
  const wait = (time: number) => act(() => void vi.advanceTimersByTime(time));
  focus("A");
  focus("B");
  expect(shown()).toBe("Stakes B");
  wait(100);
  focus("A");
  // Both still have their content there, and renew it.
  show();
  expect(shown()).toBe("Stakes A");
  // Long enough for B's pause to end. Removing B's stakes must not take away those of A.
  wait(1000);
  expect(shown()).toBe("Stakes A");
  focus("B");
  wait(1000);
  expect(shown()).toBe("Stakes B");
  act(() => screen.getByLabelText("B").blur());
  wait(200);
  expect(shown()).toBeUndefined();
});

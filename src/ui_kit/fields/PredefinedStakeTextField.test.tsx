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
  const field = screen.getByRole<HTMLInputElement>("textbox");
  expect(screen.queryByText("25")).toBeNull();
  fireEvent.focus(field);
  const usual = screen.getByText("25");
  fireEvent.blur(field);
  act(() => vi.advanceTimersByTime(199));
  fireEvent.click(usual);
  expect(field.value).toBe("25");
  act(() => vi.advanceTimersByTime(1));
  expect(screen.queryByText("25")).toBeNull();
});

/*
 * Taps through both selection pages and checks what they hand to close: positions in the list of
 * options, not their texts. The mock is shared, so checks look at its last call or clear it first.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import type { ReactNode } from "react";
import { expect, test, vi } from "vitest";
import { PageFrameProvider } from "@/page_frame/PageFrame";
import { SelectPage } from "./SelectPage";
import { SelectSeveralPage } from "./SelectSeveralPage";

const list = { title: "Country", options: ["All", "Ashford", "Corvo"] };
const close = vi.fn();

const wrapper = ({ children }: { readonly children: ReactNode }) => (
  <PageFrameProvider value={{ kind: "sheet", close }}>{children}</PageFrameProvider>
);

const tap = (...names: readonly string[]) => {
  for (const name of names) fireEvent.click(screen.getByText(name));
};

test("one choice is taken at once, or once it is confirmed", () => {
  const view = render(<SelectPage name="SelectPage" arguments={list} close={close} />, { wrapper });
  tap("Corvo");
  expect(close).toHaveBeenLastCalledWith(2);
  view.unmount();

  // Forgets the earlier choice, without which the check that nothing has closed yet would fail.
  close.mockClear();
  const confirmed = { ...list, selected: 0, confirmText: "Take it" };
  render(<SelectPage name="SelectPage" arguments={confirmed} close={close} />, { wrapper });
  // Moves the choice from 0 to 1 but leaves the page open until it is confirmed.
  tap("Ashford");
  expect(close).not.toHaveBeenCalled();
  tap("Take it");
  expect(close).toHaveBeenLastCalledWith(1);
});

test("of several choices the player gives back their places in the list, or all with one tap", () => {
  const several = { ...list, selected: [2], canReset: true };
  render(<SelectSeveralPage name="SelectSeveralPage" arguments={several} close={close} />, {
    wrapper,
  });
  tap("Ashford", "COUPON.CONFIRM_BUTTON");
  // Corvo was chosen beforehand and Ashford after it, yet the result follows the list.
  expect(close).toHaveBeenLastCalledWith([1, 2]);
  tap("SELECT_PAGE.RESET_BUTTON", "COUPON.CONFIRM_BUTTON");
  // Resetting leaves "All", at position 0, as the sole choice.
  expect(close).toHaveBeenLastCalledWith([0]);
});

/*
 * Checks what the picker hands to `close`, first untouched and then after each wheel was used.
 */
import { fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { PageFrameProvider } from "@/page_frame/PageFrame";
import { renderWith } from "~tests/renderWith";
import { TimePickerPage } from "./TimePickerPage";

test("where there was no time, only a turn of a wheel chooses one", () => {
  const close = vi.fn();
  const view = renderWith(
    [],
    <PageFrameProvider value={{ kind: "sheet", close }}>
      <TimePickerPage name="TimePickerPage" arguments={{ title: "From" }} close={close} />
    </PageFrameProvider>,
  );
  const confirm = () => fireEvent.click(screen.getByText("TIME_PICKER.BUTTON.TITLE"));
  confirm();
  expect(close).toHaveBeenLastCalledWith(undefined);
  // One step up from hour 0 wraps round to 23.
  fireEvent.keyDown(screen.getByRole("slider", { name: "TIME_PICKER.HOUR" }), { key: "ArrowUp" });
  // The search stays inside the minute wheel, since the hour wheel has a 02 as well.
  fireEvent.click(screen.getByText("02", { selector: "[aria-label$=MINUTE] *" }));
  confirm();
  expect(close).toHaveBeenLastCalledWith({ hour: 23, minute: 2 });
  view.unmount();
});

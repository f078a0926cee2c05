/*
 * Renders the assistant page, catches the props of its web frame and plays messages into them by
 * hand, to show which ones the page obeys.
 */
import { act } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { watchWebFrame } from "~tests/watchWebFrame";
import { DepositLimitHelpCentrePage } from "./DepositLimitHelpCentrePage";

test("only the app's own page can say how the talk ended", async () => {
  setSiteConfigJson({ partner: { base_url: { android: "brand.test" } } });
  const frame = watchWebFrame();
  const close = vi.fn();
  const codes = { entranceCode: "door", modalToken: "key" };
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(new FakeBackend(), preferences, secureStore);
  renderWith(
    [session],
    <DepositLimitHelpCentrePage
      name="DepositLimitHelpCentrePage"
      arguments={codes}
      close={close}
    />,
  );
  await act(() => vi.advanceTimersByTimeAsync(300));
  expect(frame.started).toEqual(["https://assistant.brand.test"]);

  const { page, onMessage } = frame.props;
  // The word is random, so it's read back from the first `callApp` in the HTML.
  const [, word = ""] = /callApp\("([^"]+)"/.exec("html" in page ? page.html : "") ?? [];
  // All three carry a valid outcome, so only their names can be the reason that no alert appears.
  for (const name of ["showAlert", "", "success"]) onMessage?.(name, "success");
  expect(alertQueue.alerts).toEqual([]);
  onMessage?.(word, "success");
  expect(alertQueue.alerts).toHaveLength(1);
  // A result is read first; the page closes when its button is pressed.
  expect(close).not.toHaveBeenCalled();
  alertQueue.alerts[0]?.actions[0]?.onPressed?.();
  expect(close).toHaveBeenCalledOnce();
  // Skipping closes at once, without a button.
  onMessage?.(word, "skip");
  expect(close).toHaveBeenCalledTimes(2);
  session.dispose();
});

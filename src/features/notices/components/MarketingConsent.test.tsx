/*
 * Renders the consent question, picks an answer and follows the terms link, then renders the
 * question a second time with the same PopupController. The first view and its component state are
 * gone by then, so the marked answer can come from the controller alone.
 */
import { fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import * as links from "@/core/links/openUrl";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { PopupController } from "../popups/PopupController";
import { MarketingConsent } from "./MarketingConsent";

test("what players agree to opens in a browser, and their answers stay", () => {
  const address = "https://brand.test/consent";
  setSiteConfigJson({ cms: { pages: { consent_receive_marketing_offers: address } } });
  // The mock replaces openUrl, so no browser opens and the address is merely recorded.
  const open = vi.spyOn(links, "openUrl").mockReturnValue();
  const session = new FakePlayer() as unknown as UserSessionController;
  const popups = new PopupController(new FakeBackend(), session, new FakePhone().preferences);
  const view = renderWith([popups], <MarketingConsent />);
  // Looks the element up anew at each call, because the second render creates new ones. Index 0 is
  // the "yes" of the first channel.
  const answer = () => screen.getAllByRole<HTMLInputElement>("radio", { name: "COMMON.YES" })[0];
  fireEvent.click(answer() as HTMLElement);
  fireEvent.click(screen.getByRole("link"));
  expect(open).toHaveBeenCalledWith(address);
  // The browser covers the app, so a passcode locks it.
  view.unmount();
  renderWith([popups], <MarketingConsent />);
  expect(answer()?.getAttribute("aria-checked")).toBe("true");
  popups.dispose();
});

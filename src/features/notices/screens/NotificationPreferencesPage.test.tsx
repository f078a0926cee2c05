/*
 * Plays through a change in both tabs of the page, with a fake backend that answers each order
 * when told to. It checks which consents each order carries, that the page stays open while the
 * other tab has unsaved changes, and that it closes after the second answer.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { noticeValues } from "@/core/brand/noticeValues";
import * as pages from "@/core/navigation/closePage";
import * as appBar from "@/page_frame/app_bar/MainAppBar";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { sessionOf } from "~tests/sessionOf";
import { AlertSettingsController } from "../consent/AlertSettingsController";
import { NotificationPreferencesPage } from "./NotificationPreferencesPage";

test("after a saved change, the tab with another one opens, then the page closes", () => {
  vi.spyOn(noticeValues, "showsCasinoConsents", "get").mockReturnValue(true);
  vi.spyOn(appBar, "MainAppBar").mockReturnValue(null as never);
  const close = vi.spyOn(pages, "closePage").mockReturnValue();
  const backend = new FakeBackend();
  const player = Object.assign(new FakePlayer(), { isLoggedIn: true });
  player.load({ subscribe_to_email: true, is_subscribe_to_casino_email: true });
  const settings = new AlertSettingsController(backend, player);
  renderWith([sessionOf(player), settings], <NotificationPreferencesPage />);
  // Finds the e-mail channel only while it's active, so a click always means refusing it.
  const refuse = () => fireEvent.click(screen.getByTestId(/PREFERENCES.EMAIL_\(isActive=true/));
  const save = () => {
    fireEvent.click(screen.getByTestId("NotificationsSettings_SAVE_BUTTON"));
    return backend.takeSent().map(({ params }) => params?.user_info);
  };
  // The answer changes the page's state, so it runs inside act() to have the page rendered before
  // the next expectation.
  const answer = () => act(() => backend.answer("UPDATE_USER_SUBSCRIPTIONS"));

  refuse();
  fireEvent.click(screen.getByText(/CASINO_TAB/));
  refuse();
  // Only the casino consent is sent, although the sport one was refused first: an order covers the
  // open tab.
  expect(save()).toMatchObject([{ is_subscribe_to_casino_email: false }]);
  answer();
  expect(close).not.toHaveBeenCalled();
  // The page has gone back to the sport tab by itself, so the same button now saves the other
  // change.
  expect(save()).toMatchObject([{ subscribe_to_email: false }]);
  // The profile hasn't reloaded yet.
  answer();
  expect(close).toHaveBeenCalledWith("NotificationPreferencesPage");
  settings.dispose();
});

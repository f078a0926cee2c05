/*
 * Checks that an open partner product keeps the URL it was first built with, even if the auth
 * token changes meanwhile. The page runs with a real session controller on fakes, and the watched
 * web frame records which URLs were started.
 */
import { act } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setCurrentAuthToken } from "@/core/session/currentAuthToken";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { watchWebFrame } from "~tests/watchWebFrame";
import { PartnerProductPage } from "./PartnerProductPage";

test("a product isn't reloaded when a reconnect brings the player another token", () => {
  setSiteConfigJson({ partner: { base_url: { android: "site.test" } } });
  const frame = watchWebFrame();
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(new FakeBackend(), preferences, secureStore);
  const product = {
    value: "",
    productType: 1,
    productUrlType: 2,
    productUrl: "/",
    productUrlSubdomain: "games",
    productParams: [{ key: "token", value: "{access_token}" }],
    profileActionType: 1,
  };
  // Has to be set before the page renders, since the first render puts the token into the URL.
  setCurrentAuthToken("first");
  renderWith(
    [session],
    <PartnerProductPage
      name="PartnerProductPage"
      arguments={{ title: "Skyline", product }}
      close={vi.fn()}
    />,
  );
  act(() => void vi.advanceTimersByTime(500));
  setCurrentAuthToken("second");
  // Touches the session after the token has changed, so a page that rebuilt its URL on such an
  // update would start a second one with "second".
  act(() => session.setRememberMe(false));
  expect(frame.started).toEqual(["https://games.site.test/?token=first"]);
});

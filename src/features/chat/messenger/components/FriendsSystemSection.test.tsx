/*
 * Checks both directions of the talk between the friends list and the social service's page.
 * Outwards, the player's token is posted with the service's origin as the only target. Inwards, a
 * request to open a chat counts only while neither the chat menu nor the drawer covers the list.
 */
import { act } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { webValues } from "@/core/brand/webValues";
import { webPlaces } from "@/core/config/webPlaces";
import { setDrawerCloser } from "@/core/navigation/closeDrawerAndPopToRoot";
import { setCurrentAuthToken } from "@/core/session/currentAuthToken";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { watchWebFrame } from "~tests/watchWebFrame";
import { ChatWidgetController } from "../../ChatWidgetController";
import { FriendsSystemSection } from "./FriendsSystemSection";

test("the player's token goes to the social service's own site, whatever the frame shows", () => {
  const frame = watchWebFrame();
  vi.spyOn(webPlaces, "socialUrl", "get").mockReturnValue("https://social.test/");
  vi.spyOn(webValues, "hasFriendsList", "get").mockReturnValue(true);
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(new FakeBackend(), preferences, secureStore);
  const chat = new ChatWidgetController(session);
  renderWith([session, chat], <FriendsSystemSection />);
  // Without a user ID the section renders nothing, so no frame has received props yet.
  expect(frame.props).toBeUndefined();

  setCurrentUserId("7");
  setCurrentAuthToken("secret");
  renderWith([session, chat], <FriendsSystemSection />);
  frame.props.onMessage?.("social-iframe-", '{"type":"social-iframe-initiated"}');
  const data = expect.objectContaining({ authToken: "secret", userId: "7" });
  // The target is the bare origin, without the trailing slash of `socialUrl`.
  expect(frame.post).toHaveBeenCalledWith(expect.objectContaining({ data }), "https://social.test");

  const { opened } = watchPages();
  // Returns the total number of pages opened so far: it stays 0 while requests are ignored, and
  // the first accepted one makes it 1.
  const ask = () => {
    const data = { name: "messenger", frameData: { chatId: "8" } };
    const message = JSON.stringify({ type: "social-iframe-redirect", data });
    frame.props.onMessage?.("social-iframe-", message);
    return opened.length;
  };
  act(() => chat.openMenu());
  expect(ask()).toBe(0);
  act(() => chat.close());
  // While a drawer closer is registered, the request is ignored; clearing it lets the same request
  // through.
  setDrawerCloser(() => undefined);
  expect(ask()).toBe(0);
  setDrawerCloser();
  expect(ask()).toBe(1);
});

/*
 * Checks to whom the friends section gives the player's token. The web frame is mocked, so the
 * test can send the message with which the social page reports itself, and then run the script
 * that the section answers with.
 */
import { useImperativeHandle } from "react";
import { expect, test, vi } from "vitest";
import { webValues } from "@/core/brand/webValues";
import type { WebFrameProps } from "@/core/platform/WebFrameProps";
import { setCurrentAuthToken } from "@/core/session/currentAuthToken";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { FriendsSystemSection } from "./FriendsSystemSection";

const run = vi.fn();
let frame: WebFrameProps | undefined;
// The mock keeps the latest props and offers "run" through the ref, where the section's scripts
// arrive as text.
vi.mock("@/core/platform/WebFrame", () => ({
  WebFrame(props: WebFrameProps) {
    frame = props;
    useImperativeHandle(props.ref, () => ({ run, reload() {}, goBack: () => false }));
    return null;
  },
}));

test("the player's token goes to the social service's own site, whatever the frame shows", () => {
  vi.stubEnv("EXPO_PUBLIC_SOCIAL_URL", "https://social.test/");
  vi.spyOn(webValues, "hasFriendsList", "get").mockReturnValue(true);
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(new FakeBackend(), preferences, secureStore);
  renderWith([session], <FriendsSystemSection />);
  // Without a player and a token, no frame may be rendered at all.
  expect(frame).toBeUndefined();

  setCurrentUserId("7");
  setCurrentAuthToken("secret");
  renderWith([session], <FriendsSystemSection />);
  frame?.onMessage?.("social-iframe-", '{"type":"social-iframe-initiated"}');
  const postMessage = vi.fn();
  const document = { querySelector: () => ({ contentWindow: { postMessage } }) };
  new Function("document", run.mock.lastCall?.[0])(document);
  const [message, site] = postMessage.mock.lastCall ?? [];
  expect(message.data).toMatchObject({ authToken: "secret", userId: "7" });
  // The target is the origin, without the final slash of the configured address. A browser
  // delivers the message only if the window shows that origin.
  expect(site).toBe("https://social.test");
});

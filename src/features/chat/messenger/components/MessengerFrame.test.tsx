import { act } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { webPlaces } from "@/core/config/webPlaces";
import { setCurrentJwe } from "@/core/session/currentJwe";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { watchWebFrame } from "~tests/watchWebFrame";
import { MessengerFrame } from "./MessengerFrame";

test("the messenger hears who the player is when it asks, and nobody else does", () => {
  const frame = watchWebFrame();
  vi.spyOn(webPlaces, "socialUrl", "get").mockReturnValue("https://social.test/");
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(new FakeBackend(), preferences, secureStore);
  const contact = `'});alert("x`;
  const draw = () => renderWith([session], <MessengerFrame wish={{ chatId: contact }} />);
  const { unmount } = draw();
  act(() => void vi.advanceTimersByTime(500));
  expect(frame.started).toEqual([]);
  unmount();

  setCurrentUserId("5");
  setCurrentJwe("secret");
  draw();
  act(() => void vi.advanceTimersByTime(500));
  frame.props.onMessage?.("social-iframe-", '{"type":"social-iframe-sharebet"}');
  frame.props.onMessage?.("other", '{"type":"social-iframe-initiated"}');
  expect(frame.post).not.toHaveBeenCalled();
  frame.props.onMessage?.("social-iframe-", '{"type":"social-iframe-initiated"}');
  const data = expect.objectContaining({ authToken: "secret", chatId: contact });
  expect(frame.post).toHaveBeenCalledWith(expect.objectContaining({ data }), "https://social.test");

  // As after a break. What the player was typing is still there.
  setCurrentJwe("another");
  act(() => session.setRememberMe(false));
  act(() => void vi.advanceTimersByTime(500));
  expect(frame.started).toHaveLength(1);
});

/*
 * Plays the assistant's web page by passing messages to the frame's `onMessage`, and checks what
 * reaches the betslip and the chat's controller. The steps build on each other: messages with
 * unusable ids, a valid outcome, the backend's answer to it, and at last the assistant closing
 * itself.
 */
import { act } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { chatValues } from "@/core/brand/chatValues";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { BrowsingDataController } from "@/features/auth/BrowsingDataController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { watchWebFrame } from "~tests/watchWebFrame";
import { ChatWidgetController } from "../ChatWidgetController";
import { AssistantTalk } from "./AssistantTalk";

// Otherwise the replaced `fullPageSupportChat` would stay in force for later tests.
afterEach(() => void vi.restoreAllMocks());

test("what the assistant names comes into the slip, and one that has closed says so", () => {
  // Without the flag, a secure address and a token, AssistantTalk renders nothing, and there would
  // be no frame to send messages through.
  const assistant = { enabled: true, base_url: "https://assistant.test", token: { default: "1" } };
  setSiteConfigJson({ main_fab_button: { betting_assistance_chat: assistant } });
  const frame = watchWebFrame();
  const backend = new FakeBackend();
  const betslip = openBetslip(backend);
  const chat = new ChatWidgetController(new FakePlayer());
  const player = { playerId: "", follow: () => () => undefined };
  const traces = new BrowsingDataController(player, new FakePhone().preferences, {} as never);
  // The last step needs an open chat: without one, `current` would be undefined from the start and
  // its check would prove nothing.
  chat.open("assistant");
  renderWith([chat, traces, betslip], <AssistantTalk />);
  const name = (data: object) => {
    const message = { content_type: "require_action", content: { action: "betslip", data } };
    act(() => frame.props.onMessage?.("FabWebViewChannel", JSON.stringify(message)));
  };
  // Each lacks a usable id: absent fields and "x" become NaN, which the component rejects before
  // it touches the slip.
  for (const data of [{}, { event_id: 3 }, { event_id: 3, game_id: "x", market_id: 1 }]) name(data);
  expect(betslip.selections).toEqual([]);

  // The component collapses the sheet after adding a selection, so the slip has to leave this
  // state.
  betslip.sheet.setViewState("quickDud");
  name({ event_id: 3, game_id: 5, market_id: 7 });
  expect(betslip.selections).toMatchObject([{ eventId: 3, gameId: 5, marketId: 7 }]);
  expect(betslip.sheet.viewState).toBe("collapsed");
  // The answer to the latest request holds no data for the outcome, upon which the slip drops it
  // and shows one toast.
  const { rid = "" } = backend.takeSent().at(-1) ?? {};
  act(() => backend.answer(rid, { subid: "s", data: {} }));
  expect(betslip.selections).toEqual([]);
  expect(toastQueue.toasts).toHaveLength(1);

  // Even on sites where the support chat fills the screen, the assistant is in a panel and can close
  // itself.
  vi.spyOn(chatValues, "fullPageSupportChat", "get").mockReturnValue(true);
  // AssistantTalk's own handler ignores actions other than `betslip`, so this one is left to
  // SupportChatPage.
  const leaving = { content_type: "require_action", content: { action: "closeWindow", data: {} } };
  act(() => frame.props.onMessage?.("FabWebViewChannel", JSON.stringify(leaving)));
  expect(chat.current).toBeUndefined();
  betslip.dispose();
});

/*
 * Runs the help page against a sandbox backend and checks how it shares its work with the support
 * chat. openHelp opens the page the way the app does, takes over the arguments recorded for it and
 * renders it with a real chat controller. The tests then follow links or change the top route, and
 * compare the chat's state with the pages opened since.
 */
import { act, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { chatValues } from "@/core/brand/chatValues";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import * as pageStack from "@/core/navigation/openPage";
import { openHelpPage } from "@/core/navigation/pageOpeners";
import type { PageArguments } from "@/core/navigation/pages";
import * as topRoute from "@/core/navigation/untilPageFocused";
import { ChatWidgetController } from "@/features/chat/ChatWidgetController";
import * as appBar from "@/page_frame/app_bar/MainAppBar";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { watchWebFrame } from "~tests/watchWebFrame";
import { fetchFrom } from "../../../../sandbox/fetchFrom";
import { World } from "../../../../sandbox/World";
import { InformationPageController } from "../content/InformationPageController";
import { InformationPage } from "./InformationPage";

/**
 * The support settings decide whether there's a chat, so they must be set before the page opens.
 * The app bar is replaced by its bare title, which lets the tests find it as text.
 */
async function openHelp(support: JsonObject) {
  vi.stubGlobal("fetch", fetchFrom(new World()));
  vi.spyOn(appBar, "MainAppBar").mockImplementation(({ title }) => title as never);
  const cms = { url: { android: "http://sandbox" }, pages: { support: "help" } };
  setSiteConfigJson({ cms, support });
  const pages = watchPages();
  openHelpPage();
  // Takes the help page out of the list and empties it, so that opened holds only what a test
  // opens later.
  const [{ arguments: page } = {}] = pages.opened.splice(0);
  const frame = watchWebFrame();
  const chat = new ChatWidgetController(new FakePlayer());
  const props = {
    name: "InformationPage",
    arguments: page as PageArguments<"InformationPage">,
    close() {},
  } as const;
  const text = new InformationPageController(chat);
  renderWith([text], <InformationPage {...props} />);
  // Loading takes several rounds of promises, timers and renders; each act lets one round's
  // changes reach the next.
  for (let step = 0; step < 3; step += 1) await act(() => vi.advanceTimersByTimeAsync(300));
  return { frame, chat, opened: pages.opened };
}

const tidio = { enabled: true, base_url: "https://chat.test/", js_source_name: "1.js" };

test.each([
  ["the chat, and the text stays", { tidio_chat: tidio }, "support", []],
  ["the help page, where nobody can be asked", {}, undefined, ["InformationPage"]],
])("a link to the live chat leads to %s", async (_, support, current, pages) => {
  const { frame, chat, opened } = await openHelp(support);
  const follow = (address: string) => act(() => void frame.props.onNavigate?.(address, true));
  follow("https://www.brand.test/#/?action=openLiveChat");
  expect([chat.current, opened.map(({ name }) => name)]).toEqual([current, pages]);
  // getByText throws if the title is gone, which makes this line the check that the page still
  // shows.
  screen.getByText("LEFT_DRAWER.HELP");
});

test("some brands show help and support as one page", async () => {
  vi.spyOn(chatValues, "fullPageSupportChat", "get").mockReturnValue(true);
  const { frame, chat } = await openHelp({ tidio_chat: tidio });
  // No frame was ever started: the page draws nothing of its own once its text is in the chat.
  expect(frame.started).toEqual([]);
  expect(chat.current).toBe("support");
  expect(chat.content).toEqual({
    title: "LEFT_DRAWER.HELP",
    html: expect.stringContaining("When does my withdrawal arrive?"),
  });
});

test("a help page that lay below another one has the chat again once it's on top", async () => {
  vi.spyOn(chatValues, "fullPageSupportChat", "get").mockReturnValue(true);
  let top = "help";
  // Must be in place before openHelp, since the page remembers the top route of its first render
  // as its own.
  vi.spyOn(topRoute, "readTopRoute").mockImplementation(() => top);
  let tell = () => {};
  vi.spyOn(pageStack, "watchRoutes").mockImplementation((listener) => {
    tell = listener;
    return () => {};
  });
  const { chat } = await openHelp({ tidio_chat: tidio });
  const show = (key: string) => {
    // The key changes before the listener is told, because the page reads the top route again at
    // that moment.
    top = key;
    act(() => tell());
  };
  show("other");
  act(() => {
    // Stands for another help page that puts its own text into the chat and is then closed.
    chat.setContent("Other", "Other");
    chat.open("support");
    chat.close();
  });
  expect(chat.current).toBeUndefined();
  show("help");
  expect([chat.current, chat.content?.title]).toEqual(["support", "LEFT_DRAWER.HELP"]);
});

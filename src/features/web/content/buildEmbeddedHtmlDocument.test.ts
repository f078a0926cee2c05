/*
 * Builds whole documents from scraps of HTML and checks them after parsing, so the tests see what
 * a browser's DOM would hold rather than the raw string.
 */
import { afterEach, expect, test } from "vitest";
import { setCurrentLanguageKey } from "@/core/localization/currentLanguageKey";
import { defaultTheme } from "@/core/theme/allThemes";
import { buildEmbeddedHtmlDocument } from "./buildEmbeddedHtmlDocument";

// The language is shared by the whole module, so without this reset the Hebrew of one test would
// turn later pages right to left.
afterEach(() => setCurrentLanguageKey());

function open(content: string, title?: string) {
  const html = buildEmbeddedHtmlDocument({ content, title }, defaultTheme.colors);
  return new DOMParser().parseFromString(html, "text/html");
}

test("from right to left, an amount stays beside its currency", () => {
  expect(open("<p>Win 100 USD</p>").querySelector("p")?.textContent).toBe("Win 100 USD");
  setCurrentLanguageKey("he_IL");
  // The two spaces become a single non-breaking one, and the title's angle brackets are escaped,
  // so they come back as text.
  const page = open("<p>Win 100 USD</p>", "Up to 5  EUR <now>");
  expect(page.documentElement.dir).toBe("rtl");
  expect(page.querySelector("p")?.textContent).toBe("Win 100\u00a0USD");
  expect(page.querySelector("h2")?.textContent).toBe("Up to 5\u00a0EUR <now>");
});

test("a mail keeps its own looks", () => {
  const styles = (content: string) => open(content).querySelector("style")?.textContent;
  expect(styles('<table id="u_body"></table>')).not.toContain(".spoiler");
  expect(styles("<table></table>")).toContain(".spoiler");
});

test('a link to a heading stays in the text, one to a page behind "#" leads on', () => {
  // The second place stays because a "?" follows its slash directly and it has no
  // `action=openLiveChat`. The fourth has that action and leads on.
  const places = ["#rules", "#/?next=/promotions/501", "#/promotions/501", "#?action=openLiveChat"];
  const page = open(places.map((place) => `<a href="${place}"></a>`).join(""));
  // Scripts in a parsed document don't run by themselves, so this one is run by hand, with its
  // click listener left out.
  const run = (name: string, listener: () => void) => name === "DOMContentLoaded" && listener();
  const script = page.querySelector("script")?.textContent ?? "";
  new Function("addEventListener", "document", script)(run, page);
  const stays = [...page.querySelectorAll("a")].map((link) => link.matches("[href^='#']"));
  expect(stays).toEqual([true, true, false, false]);
});

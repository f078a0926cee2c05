import { afterEach, expect, test } from "vitest";
import { setCurrentLanguageKey } from "@/core/localization/currentLanguageKey";
import { defaultTheme } from "@/core/theme/allThemes";
import { buildEmbeddedHtmlDocument } from "./buildEmbeddedHtmlDocument";

afterEach(() => setCurrentLanguageKey());

function open(content: string, title?: string) {
  const html = buildEmbeddedHtmlDocument({ content, title }, defaultTheme.colors);
  return new DOMParser().parseFromString(html, "text/html");
}

test("from right to left, an amount stays beside its currency", () => {
  expect(open("<p>Win 100 USD</p>").querySelector("p")?.textContent).toBe("Win 100 USD");
  setCurrentLanguageKey("he_IL");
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

import { customCss } from "@/core/content/customCss";
import { escapeHtml } from "@/core/formats/escapeHtml";
import { partnerUrl } from "@/core/links/partnerUrl";
import { currentLanguageKey } from "@/core/localization/currentLanguageKey";
import { isRightToLeftLocale } from "@/core/localization/isRightToLeftLocale";
import type { AppColors } from "@/core/theme/computeColors";
import { contentStyles, mailStyles } from "./documentStyles";

export interface EmbeddedContent {
  /** HTML, as the site's editors or the backend wrote it. */
  readonly content: string;
  readonly title?: string;
  readonly imageUrl?: string;
  /** Space below the text for what floats over it. */
  readonly room?: number;
}

/** Markup by which mails are recognised: only mail editors write it. */
const mailMarks = ['id="u_body"', 'class="mosaico-global-body"', 'class="vb-outer"'];

/**
 * Spoilers open with a tap on their title, and a table of two columns fits the phone's width. Links to a
 * heading stay in the text, though all others are relative to the site: also those to its pages behind "#",
 * and to support.
 */
const script = `
addEventListener("click", (event) => {
  const link = event.target.closest("a[href^='#']");
  if (!link || event.defaultPrevented) return;
  event.preventDefault();
  const name = decodeURIComponent(link.hash.slice(1));
  (document.getElementById(name) ?? document.getElementsByName(name)[0])?.scrollIntoView();
});
addEventListener("DOMContentLoaded", () => {
  for (const link of document.querySelectorAll("a[href^='#']")) {
    const place = link.getAttribute("href");
    if (/^#(\\/[^?]|.*[?&]action=openLiveChat)/.test(place)) link.setAttribute("href", link.href);
  }
  for (const title of document.querySelectorAll(".spoiler-title")) {
    title.addEventListener("click", (event) => {
      if (event.target.closest("a")) return;
      event.preventDefault();
      const box = title.previousElementSibling;
      if (box) box.checked = !box.checked;
    });
  }
  for (const table of document.querySelectorAll("table")) {
    if (table.rows[0]?.cells.length === 2) table.classList.add("two-columns");
  }
});`;

/** Makes a whole page of a piece of HTML, in the colours of the app. */
export function buildEmbeddedHtmlDocument(
  { content, title, imageUrl, room = 0 }: EmbeddedContent,
  colors: AppColors,
): string {
  const isRightToLeft = isRightToLeftLocale(currentLanguageKey());
  const isMail = mailMarks.some((mark) => content.includes(mark));
  const site = partnerUrl("/", "www")?.href;
  const write = isRightToLeft ? keepAmountsTogether : (text: string) => text;
  return `<!DOCTYPE html>
<html dir="${isRightToLeft ? "rtl" : "ltr"}">
<head>
<meta charset="utf-8">
${site ? `<base href="${site}">` : ""}
<meta name="viewport" content="width=device-width,initial-scale=1,shrink-to-fit=no,maximum-scale=1,viewport-fit=cover">
<style>${isMail ? mailStyles(colors) : contentStyles(colors)}
${customCss()}</style>
<script>${script}</script>
</head>
<body class="responsive-body">
${imageUrl ? `<img loading=lazy class="picture" src="${escapeHtml(imageUrl)}" alt="">` : ""}
${title ? `<h2>${write(escapeHtml(title))}</h2>` : ""}
<div class="table-scroll">${write(letWordsComeFirst(content))}</div>
<div style="height:${room}px"></div>
</body>
</html>`;
}

/**
 * Makes pictures and embedded pages load lazily: otherwise, the text would only show once all of them
 * have loaded.
 */
const letWordsComeFirst = (html: string) => html.replace(/<(?:img|iframe)\b/gi, "$& loading=lazy");

/**
 * Puts a non-breaking space between an amount and its currency: a right-to-left line could otherwise
 * break there, and show the currency first.
 */
const keepAmountsTogether = (html: string) => html.replace(/(\d+)\s+([A-Z]{2,})/g, "$1&nbsp;$2");

/*
 * Builds the style sheets for embedded HTML as strings, filled with the app's colours. Both start
 * with `common`; `buildEmbeddedHtmlDocument` picks one by whether the content bears a mail's
 * markup, and puts the custom CSS after it, where it wins over rules of equal weight. That
 * builder's script toggles the check box on which the spoiler rules depend and adds the class
 * `two-columns`, so these names must match there.
 */
import type { AppColors } from "@/core/theme/computeColors";

/**
 * Its `table.two-columns` rule outweighs the plain `table` rule that follows in `contentStyles`,
 * because a class adds specificity. A table of two columns thus fits the width, while one of three
 * keeps its 600px and scrolls sideways.
 */
const common = ({ textPrimary, accentLink }: AppColors) => `
html, body { margin: 0; color: ${textPrimary}; font-family: system-ui, sans-serif; }
a { color: ${accentLink}; background: transparent; text-decoration: none; }
table.two-columns { width: 100%; min-width: 100%; table-layout: fixed; }`;

/** A mail has styles of its own. Only its columns are fitted to the phone. */
export const mailStyles = (colors: AppColors) => `${common(colors)}
.table-scroll { overflow: hidden; }
.mobile-full { display: block !important; width: 100% !important; max-width: 100% !important; }
td, th { border: 0 !important; }`;

/** For texts with tables, and with spoilers: a hidden check box, a title, and what it opens. */
export const contentStyles = (colors: AppColors) => `${common(colors)}
body { padding: 8px 16px 16px; font-size: 14px; line-height: 1.6; overflow-wrap: break-word; }
h1, h2, h3, p, .picture { margin: 0 0 8px; }
h1, h2 { font-size: 18px; line-height: 24px; }
h3 { font-size: 16px; line-height: 24px; }
img { max-width: 100%; height: auto; border-radius: 5px; }
.picture { display: block; width: calc(100% + 16px); max-width: none; margin-inline: -8px; }
iframe { width: 100%; height: auto; aspect-ratio: 16 / 9; border: 0; }

.spoiler > input[type="checkbox"], .spoiler-content { display: none; }
.spoiler > input:checked ~ .spoiler-content { display: block; padding: 8px; overflow: auto; }
.spoiler-title { display: flex; align-items: center; min-height: 28px; margin: 4px 0; padding: 8px;
  border-radius: 5px; background: ${colors.surface}; cursor: pointer; }
.spoiler > input:checked ~ .spoiler-title strong,
.spoiler > input:checked ~ .spoiler-title .hide-icon::before { color: ${colors.accentText}; }
.hide-icon::before { content: "▼"; margin-inline-end: 8px; color: ${colors.textPrimary}; }
.spoiler > input:checked ~ .spoiler-title .hide-icon::before { content: "▲"; }

.table-scroll { overflow-x: auto; }
table { width: 100%; min-width: 600px; border-collapse: collapse; }
th, td { padding: 8px; text-align: start; white-space: nowrap; }
th { font-weight: 600; }
td { border: 1px solid ${colors.divider}; }
.two-columns :is(th, td) { white-space: normal; }`;

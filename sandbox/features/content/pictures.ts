import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { lazy } from "../../lazy";
import type { Motif } from "./motifs";

const svg = (width: number, height: number, ground: string, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><path d="M0 0h${width}v${height}H0z" fill="${ground}"/>${content}</svg>`;

const place = ({ drawing }: Motif, x: number, y: number, scale: number) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${drawing}</g>`;

/** Leaves the left half empty, or the right one in Arabic: the app puts the banner's text there. */
export function drawBanner(motif: Motif, isRightToLeft: boolean): string {
  const x = 584 + (motif.bannerShift ?? 0);
  return svg(732, 348, motif.ground, place(motif, isRightToLeft ? 732 - x : x, 160, 1.2));
}

/** The cover of a group of stories. */
export const drawCover = (motif: Motif) => svg(152, 152, motif.ground, place(motif, 76, 76, 0.62));

export interface Words {
  readonly small: string;
  /** One or two lines. */
  readonly large: readonly string[];
  readonly below: string;
}

/** A full-screen picture that contains its text. */
export function drawStory(motif: Motif, words: Words, isRightToLeft: boolean): string {
  const [x, anchor] = isRightToLeft ? [350, 'direction="rtl"'] : [24, ""];
  const write = (text: string, y: number, size: number) =>
    `<text x="${x}" y="${y}" font-size="${size}" ${anchor}>${inMarkup(text)}</text>`;
  const lines = words.large.map((text, index) => write(text, 122 + index * 40, 32));
  const last = 122 + words.large.length * 40 - 6;
  return svg(
    374,
    636,
    motif.ground,
    `${place(motif, 187, 424, 1.5)}<style>${wordFont()}</style><g fill="#FFFFFF" font-family="Words, sans-serif">${write(words.small, 82, 15)}${lines.join("")}${write(words.below, last, 15)}</g>`,
  );
}

/** A button's picture, with its text. */
export const drawButton = (motif: Motif, text: string, isRightToLeft: boolean) =>
  svg(
    366,
    112,
    motif.ground,
    `${place(motif, isRightToLeft ? 60 : 306, 56, 0.6)}<style>${wordFont()}</style><text x="${isRightToLeft ? 350 : 16}" y="64" font-size="26" fill="#FFFFFF" font-family="Words, sans-serif" ${isRightToLeft ? 'direction="rtl"' : ""}>${inMarkup(text)}</text>`,
  );

/** Not as high as other banners, so that the payment methods below it stay visible. */
export function drawPaymentBanner(motif: Motif, text: string, isRightToLeft: boolean): string {
  const [x, anchor] = isRightToLeft ? [342, 'direction="rtl"'] : [24, ""];
  const lines = text
    .split("\n")
    .map(
      (line, index) => `<text x="${x}" y="${58 + index * 32}" ${anchor}>${inMarkup(line)}</text>`,
    );
  return svg(
    366,
    124,
    motif.ground,
    `${place(motif, isRightToLeft ? 72 : 294, 62, 0.55)}<style>${wordFont()}</style><g font-size="25" fill="#FFFFFF" font-family="Words, sans-serif">${lines.join("")}</g>`,
  );
}

export const inMarkup = (text: string) =>
  text.replaceAll("&", "&amp;").replaceAll("<", "&lt;").replaceAll('"', "&quot;");

/** An SVG in an `img` can't load fonts, so this one is embedded. */
export const wordFont = lazy(() => {
  const file = "@expo-google-fonts/geologica/600SemiBold/Geologica_600SemiBold.ttf";
  const letters = readFileSync(createRequire(import.meta.url).resolve(file), "base64");
  return `@font-face{font-family:Words;src:url(data:font/ttf;base64,${letters})}`;
});

export const drawLogo = () =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="48" viewBox="0 0 96 48"><path d="M8 40c16 0 18-30 40-30s24 30 40 30" fill="none" stroke="#D80D83" stroke-width="12" stroke-linecap="round"/></svg>`;

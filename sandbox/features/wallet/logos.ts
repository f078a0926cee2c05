/*
 * Turns a payment method's name into a small SVG logo. The name selects an entry in a table of
 * colors, words and symbols, and the function lays out what that entry has on a canvas of 64 by 40
 * units. An unknown name gives undefined, so the caller decides how to answer it.
 */
import { wordFont } from "../content/pictures";

interface Logo {
  readonly color: string;
  readonly word?: string;
  /** SVG markup of the symbol, in a square of 24. */
  readonly sign?: string;
}

/**
 * The color fills whatever sets no fill of its own. A symbol drawn with strokes must repeat the
 * color, as "savings" does, because strokes don't inherit the fill.
 */
const logos: Readonly<Record<string, Logo>> = {
  card: {
    color: "#3B7DE0",
    word: "card",
    sign: `<rect x="2" y="5" width="20" height="14" rx="2.5"/><path d="M2 8.5h20v4H2z" fill="#FFFFFF"/>`,
  },
  velmo: { color: "#8A63E8", word: "velmo" },
  orrin: {
    color: "#1F9E93",
    word: "orrin",
    sign: `<path d="M12 2l10 6v2H2V8zM4 12h3v6H4zM10.5 12h3v6h-3zM17 12h3v6h-3zM2 20h20v2H2z"/>`,
  },
  salt: {
    color: "#DE8426",
    word: "salt",
    sign: `<rect x="3" y="3" width="18" height="18" rx="2.5"/><path d="M8 7.5h8v3H8z" fill="#FFFFFF"/>`,
  },
  savings: {
    color: "#CF4646",
    sign: `<circle cx="9" cy="12" r="8" fill="none" stroke="#CF4646" stroke-width="4"/><path d="M21 2h4v20h-4z"/>`,
  },
  kiosk: {
    color: "#2F9A60",
    sign: `<path d="M4 2h16l4 8H0z"/><path d="M2 12h20v10H2z" opacity=".55"/>`,
  },
  kite: { color: "#D4499A", word: "kite", sign: `<path d="M12 2l9 9-9 11-9-11z"/>` },
  tolvi: {
    color: "#78909C",
    word: "tolvi",
    sign: `<circle cx="12" cy="12" r="10"/><path d="M7 7h10v3h-3.5v7h-3v-7H7z" fill="#FFFFFF"/>`,
  },
};

/** Draws a payment method's logo: its symbol, its name, or both. */
export function drawPaymentLogo(name = ""): string | undefined {
  // The own-property check keeps inherited names such as "constructor" from passing as logos.
  const logo = Object.hasOwn(logos, name) ? logos[name] : undefined;
  if (!logo) return undefined;
  const { color, word, sign } = logo;
  // With a word, the symbol spans 4 to 24 and the word starts at 27. Alone, it's 27 wide and
  // centred, starting at 18.5.
  const size = word ? 20 : 27;
  const start = word ? 4 : (64 - size) / 2;
  const drawn = sign
    ? `<g transform="translate(${start} ${(40 - size) / 2}) scale(${size / 24})">${sign}</g>`
    : "";
  const [x, anchor, letters] = sign ? [27, "start", 12] : [32, "middle", 15];
  const text = word
    ? `<style>${wordFont()}</style><text x="${x}" y="${letters / 3 + 20}" text-anchor="${anchor}" font-family="Words, sans-serif" font-size="${letters}">${word}</text>`
    : "";
  return `<svg xmlns="http://www.w3.org/2000/svg" width="128" height="80" viewBox="0 0 64 40" fill="${color}">${drawn}${text}</svg>`;
}

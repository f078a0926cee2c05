/** "#RRGGBB", or "#RRGGBBAA" for a translucent one. */
export type Color = string;

type Channels = readonly [red: number, green: number, blue: number];

const textContrast = 4.5;
const step = 0.04;

const channels = (color: Color): Channels => [
  Number.parseInt(color.slice(1, 3), 16),
  Number.parseInt(color.slice(3, 5), 16),
  Number.parseInt(color.slice(5, 7), 16),
];

const hex = (value: number) => value.toString(16).padStart(2, "0").toUpperCase();

/** Interpolates between two colours; a `share` of 0 gives the first. */
export function mix(from: Color, to: Color, share: number): Color {
  const target = channels(to);
  return `#${channels(from)
    .map((value, i) => hex(Math.round(value + ((target[i] ?? 0) - value) * share)))
    .join("")}`;
}

export function hsl(hue: number, saturation: number, lightness: number): Color {
  const reach = saturation * Math.min(lightness, 1 - lightness);
  const channel = (offset: number) => {
    const k = (offset + hue / 30) % 12;
    return hex(Math.round(255 * (lightness - reach * Math.max(-1, Math.min(k - 3, 9 - k, 1)))));
  };
  return `#${channel(0)}${channel(8)}${channel(4)}`;
}

/** The contrast ratio, from 1 (unreadable) to 21. */
export function contrast(one: Color, other: Color): number {
  const [dark, light] = [luminance(one), luminance(other)].sort((a, b) => a - b) as [
    number,
    number,
  ];
  return (light + 0.05) / (dark + 0.05);
}

function luminance(color: Color): number {
  const [red, green, blue] = channels(color).map((value) => {
    const share = value / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  }) as [number, number, number];
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** Moves a colour towards another in small steps, just until it passes. */
export function moveUntil(color: Color, towards: Color, passes: (moved: Color) => boolean): Color {
  for (let share = 0; share < 1; share += step) {
    const moved = mix(color, towards, share);
    if (passes(moved)) return moved;
  }
  return towards;
}

/** Moves the colour towards the text colour until it's readable on each of these backgrounds. */
export function legible(
  color: Color,
  text: Color,
  grounds: readonly Color[],
  wanted = textContrast,
): Color {
  return moveUntil(color, text, (moved) =>
    grounds.every((ground) => contrast(moved, ground) >= wanted),
  );
}

export const isReadableOn = (text: Color, fill: Color) => contrast(text, fill) >= textContrast;

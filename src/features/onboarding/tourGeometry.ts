import type { Place } from "./onboardingTargets";

export interface Screen {
  readonly width: number;
  readonly height: number;
}

/** The button that ends the tour: its size, and its distance from the lower edge. */
export const closeButton = { size: 48, bottom: 34 };

/** Adds some room around a lit part, and keeps it clear of the screen's sides. */
export function widen({ left, top, width, height }: Place, screen: Screen): Place {
  const start = Math.max(4, Math.round(left - 5));
  const end = Math.min(screen.width - 4, Math.round(left + width + 5));
  const [first, last] = [Math.round(top - 3), Math.round(top + height + 3)];
  return { left: start, top: first, width: end - start, height: last - first };
}

const gap = 20;

/** The position of the card that explains a part, and whether it's below that. */
export function placeCard(target: Place, cardHeight: number, screen: Screen) {
  const below = target.top + target.height + gap;
  if (below + cardHeight <= screen.height) return { top: below, isBelow: true };
  const above = target.top - gap - cardHeight;
  return { top: above >= 0 ? above : 10, isBelow: false };
}

const box = ({ left, top, width, height }: Place, radius: number) => {
  const r = Math.min(radius, width / 2, height / 2);
  const arc = (x: number, y: number) => `a${r} ${r} 0 0 1 ${x} ${y}`;
  return (
    `M${left + r} ${top}h${width - 2 * r}${arc(r, r)}v${height - 2 * r}${arc(-r, r)}` +
    `h${2 * r - width}${arc(-r, -r)}v${2 * r - height}${arc(r, -r)}z`
  );
};

const all = ({ width, height }: Screen) => `M0 0h${width}v${height}H0z`;

/** The outline of a dim layer that closes in from the edges, while `presence` goes from 0 to 1. */
export function closingDim(screen: Screen, presence: number): string {
  const [width, height] = [screen.width * (1 - presence), screen.height * (1 - presence)];
  if (width < 1) return all(screen);
  const [left, top] = [(screen.width - width) / 2, (screen.height - height) / 2];
  return all(screen) + box({ left, top, width, height }, 20);
}

/**
 * The outline of a dim layer that grows out of the button that ends the tour, with holes for the lit
 * parts.
 */
export function growingDim(screen: Screen, presence: number, holes: readonly Place[]): string {
  if (presence > 0.99) return all(screen) + holes.map((hole) => box(hole, 5)).join("");
  const size = (screen.height - closeButton.size) * presence + closeButton.size;
  const [left, top] = [(screen.width - size) / 2, screen.height - 16 - size];
  return box({ left, top, width: size, height: size }, size);
}

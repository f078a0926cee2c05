import type { VectorIcon } from "@/core/content/vectorIcons";

/** Drawings of sports, by the sport's id. Sports without one have the icon that all brands share. */
export type SportIcons = Readonly<Record<number, VectorIcon>>;

/** The partner's own set. Its build fills this in, each icon as the paths of an SVG. */
export const pellavoSportIcons: SportIcons = {};

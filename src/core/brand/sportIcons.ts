import type { VectorIcon } from "@/core/content/vectorIcons";

/** Drawings of sports, by the sport's id. Sports without one have the icon that all brands share. */
export type SportIcons = Readonly<Record<number, VectorIcon>>;

/** Sport icons of the brand "pellavo_ci", as SVG paths. While there are none, it has the shared ones. */
export const pellavoSportIcons: SportIcons = {};

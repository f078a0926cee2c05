/*
 * Draws a sport's icon from one of two sources: an entry for its id in the brand's `sportIcons`
 * wins, otherwise the catalogue's icon name goes to `AppIcon`.
 */
import { memo } from "react";
import { sportValues } from "@/core/brand/sportValues";
import { sportColor } from "@/core/sport/catalog/sportColor";
import { sportInfoFor } from "@/core/sport/catalog/sportInfoFor";
import type { ColorRole } from "@/core/theme/colorRoles";
import { AppIcon } from "./AppIcon";
import { VectorPicture } from "./VectorPicture";

interface Props {
  readonly sportId: number;
  /**
   * The height of a brand's own icon, whose width follows from its proportions.
   */
  readonly size?: number;
  /** Replaces the sport's own colour. */
  readonly color?: ColorRole;
  /**
   * Has no effect on a brand's own icon.
   */
  readonly isActive?: boolean;
}

/** A sport's icon, in the sport's own colour. */
export const SportIcon = memo(function SportIcon({ sportId, size = 20, isActive, ...look }: Props) {
  const { color = sportColor(sportId) } = look;
  const own = sportValues.sportIcons[sportId];
  if (own) return <VectorPicture icon={own} height={size} color={color} />;
  return (
    <AppIcon name={sportInfoFor(sportId).icon} size={size} color={color} isActive={isActive} />
  );
});

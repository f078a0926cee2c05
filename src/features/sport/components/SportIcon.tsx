import { memo } from "react";
import { sportColor } from "@/core/sport/catalog/sportColor";
import { sportInfoFor } from "@/core/sport/catalog/sportInfoFor";
import type { ColorRole } from "@/core/theme/colorRoles";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";

interface Props {
  readonly sportId: number;
  readonly size?: number;
  /** In place of the sport's own colour. */
  readonly color?: ColorRole;
  readonly isActive?: boolean;
}

/** A sport's icon, in the sport's own colour. */
export const SportIcon = memo(function SportIcon({ sportId, size = 20, color, isActive }: Props) {
  return (
    <AppIcon
      name={sportInfoFor(sportId).icon}
      size={size}
      color={color ?? sportColor(sportId)}
      isActive={isActive}
    />
  );
});

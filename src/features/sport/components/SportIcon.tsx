import { memo } from "react";
import type { ColorRole } from "@/core/theme/colorRoles";
import { AppIcon } from "@/ui_kit/AppIcon";
import { sportColor } from "../catalog/sportColor";
import { sportInfoFor } from "../catalog/sportInfoFor";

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

import { memo, useMemo } from "react";
import type { ColorRole } from "@/core/theme/colorRoles";
import { AppThemeProvider, useAppTheme } from "@/core/theme/useAppTheme";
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
export const SportIcon = memo(function SportIcon({ sportId, size = 20, ...look }: Props) {
  const colors = useAppTheme();
  // Icons take their colours by role. This can go once the theme has a role for each sport.
  const ownColors = useMemo(
    () => ({ ...colors, iconPrimary: sportColor(colors, sportId) }),
    [colors, sportId],
  );
  return (
    <AppThemeProvider value={look.color ? colors : ownColors}>
      <AppIcon {...look} name={sportInfoFor(sportId).icon} size={size} />
    </AppThemeProvider>
  );
});

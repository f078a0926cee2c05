import { log } from "@/core/diagnostics/log";
import type { Preferences } from "@/core/platform/Preferences";
import { setStatusBarIcons } from "@/core/platform/setStatusBarIcons";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { type AppTheme, allThemes, defaultTheme, themeByCode } from "./allThemes";
import type { AppColors } from "./computeColors";

const preferenceKey = "theme_code";

/** Holds the current theme. The player's choice lasts for as long as the site offers that theme. */
export class ThemeController extends ChangeNotifier {
  /** The themes that the site offers, in its order. */
  readonly availableThemes: ReadonlySet<AppTheme>;
  themeCode: string;
  themeData: AppColors;

  constructor(
    private readonly preferences: Preferences,
    offeredCodes: readonly string[],
  ) {
    super();
    const offered = offeredCodes.flatMap((code) => {
      const theme = themeByCode(code);
      if (!theme) log("theme", `The site offers "${code}", which isn't in brandLooks.ts`);
      return theme ?? [];
    });
    this.availableThemes = new Set(offered);
    // Without a stored choice, the main brand's first theme if the site offers it, else the site's
    // first.
    const stored = preferences.read(preferenceKey, allThemes[0]?.code ?? "");
    const theme = offered.find(({ code }) => code === stored) ?? offered[0] ?? defaultTheme;
    this.themeCode = theme.code;
    this.themeData = theme.colors;
  }

  start() {
    // If the site offers no theme, the default one is used, and the player's choice stays in the
    // preferences.
    if (this.availableThemes.size === 0) setStatusBarIcons("light");
    else this.applyTheme(this.themeCode);
  }

  onThemeSelected(theme: AppTheme) {
    this.applyTheme(theme.code);
  }

  /** An unknown code changes nothing. */
  applyTheme(code: string) {
    const theme = themeByCode(code);
    if (!theme) return;
    this.themeCode = code;
    this.themeData = theme.colors;
    setStatusBarIcons(theme.isLight ? "dark" : "light");
    this.preferences.save(preferenceKey, code);
    this.notify();
  }
}

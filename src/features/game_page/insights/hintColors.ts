/*
 * Translates the app's theme into messages for the page with hints. A brand with its own hint
 * colours sends two fixed messages, from a light or a dark set picked by the theme's contrasts;
 * other brands send a single one computed from the theme. Nothing is stored here, so it can be
 * called again for each introduction and each change of theme.
 */
import type { JsonObject } from "@/core/backend/protocol";
import { sportValues } from "@/core/brand/sportValues";
import type { AppColors } from "@/core/theme/computeColors";
import { contrast } from "@/core/theme/mixColors";

/**
 * Expects "#rrggbb", with or without alpha digits after it: "#1A2B3CFF" becomes "#1a2b3c".
 */
const opaque = (color: string) => color.slice(0, 7).toLowerCase();

/**
 * The lighter a colour, the higher its contrast with black. A theme is therefore light if its
 * background stands out from black more than its text does; a tie counts as dark.
 */
const isLight = ({ pageBackground, textPrimary }: AppColors) =>
  contrast(pageBackground, "#000000") > contrast(textPrimary, "#000000");

/** The theme's colours under the names that the page with hints uses. */
export function buildHintColors(colors: AppColors): readonly JsonObject[] {
  // Here the theme decides between light and dark, and its actual colours aren't used.
  if (sportValues.hasOwnHintColors) {
    const look = ownLook[isLight(colors) ? "light" : "dark"];
    return [
      { action: "set_color", data: look.colors },
      { action: "set_theme", data: look.theme },
    ];
  }
  const text = opaque(colors.textPrimary);
  const data = {
    main_color: opaque(colors.mainColor),
    menu_color: opaque(colors.surface),
    odds_color: text,
    background_color: opaque(colors.pageBackground),
    text_color: text,
  };
  return [{ action: "set_color", data }];
}

const ownTheme = {
  button_default_background: "#FFD342",
  button_hover_background: "#FFD342",
  selection_default_color: "#000",
  price_default_color: "#000",
  selection_hover_color: "#fff",
  selection_active_color: "#fff",
  price_hover_color: "#fff",
  price_active_color: "#fff",
};

/**
 * Both looks have the same keys, so after a switch of theme every value sent before is followed by
 * a new one.
 */
const ownLook = {
  light: {
    colors: {
      main_color: "#F30016",
      menu_color: "#F7F8FB",
      odds_color: "#FFD342",
      background_color: "#FFFFFF",
      text_color: "#161A2E",
    },
    theme: {
      ...ownTheme,
      button_active_background: "rgb(80, 83, 98)",
      main_background: "rgb(245, 245, 245)",
      card_background: "rgb(255, 255, 255)",
      clue_color: "rgba(48,52,69,1)",
      slider_count_color: "rgba(48,52,69,1)",
      market_color: "rgba(123,125,134,1)",
      team_names_color: "rgba(123,125,134,1)",
    },
  },
  dark: {
    colors: {
      main_color: "#F30016",
      menu_color: "#303445",
      odds_color: "#FFD342",
      background_color: "#161A2E",
      text_color: "#FFFFFF",
    },
    theme: {
      ...ownTheme,
      button_active_background: "rgb(22, 26, 46)",
      main_background: "rgb(22, 26, 46)",
      card_background: "rgb(12, 14, 25)",
      clue_color: "rgb(193, 193, 196)",
      slider_count_color: "rgb(193, 193, 196)",
      market_color: "rgb(193, 193, 196)",
      team_names_color: "rgb(193, 193, 196)",
    },
  },
};

import { useRef } from "react";
import { logMenuCategoryClick } from "@/core/analytics/contentEvents";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { after } from "@/core/time/timers";
import { ListButtonLeftMenu } from "./ListButtonLeftMenu";

/** In ms. Taps that follow each other this quickly count as a row. */
const pause = 200;

/** The settings. Seven quick taps in a row open the developer settings. */
export function SettingsEntry() {
  const taps = useRef({ count: 0, last: Number.NEGATIVE_INFINITY });

  const tap = () => {
    const now = performance.now();
    const count = now - taps.current.last > pause ? 1 : taps.current.count + 1;
    taps.current = { count, last: now };
    if (count === 7) {
      taps.current.count = 0;
      openPage("DeveloperSettingsPage");
      return;
    }
    after(pause, () => {
      if (taps.current.count !== 1) return;
      taps.current.count = 0;
      logMenuCategoryClick("settings");
      openPage("SettingsPage");
    });
  };

  return (
    <ListButtonLeftMenu
      testID="ListButtonLeftMenuWithGesture_LEFT_DRAWER.SETTINGS"
      icon="settings"
      title={translate("LEFT_DRAWER.SETTINGS")}
      onTap={tap}
    />
  );
}

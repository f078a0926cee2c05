import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { isChildSession } from "@/core/session/isChildSession";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ListButtonLeftMenu } from "./ListButtonLeftMenu";
import type { MenuEntry } from "./menuEntries";

interface Props {
  readonly entries: readonly MenuEntry[];
}

/** The entries that this player has on this site. */
export function MenuGroup({ entries }: Props) {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  const isBonusAllowed = useController(
    UserSessionController,
    ({ profile }) => profile.balance.isBonusAllowed,
  );
  const hasExchangeShop = useController(
    CmsSettingsService,
    ({ settings }) => settings?.casino.enableExchangeShopInLoyalty === true,
  );
  const reader = { isLoggedIn, isBonusAllowed, hasExchangeShop, isChildSession: isChildSession() };
  return entries
    .filter(({ isShown }) => isShown?.(reader) ?? true)
    .map((entry) => (
      <ListButtonLeftMenu
        key={entry.title}
        testID={`ListButtonLeftMenu_${entry.title}`}
        icon={entry.icon}
        title={translate(entry.title)}
        onTap={() => open(entry)}
      />
    ));
}

function open({ category, opens }: MenuEntry) {
  if (category) logMenuCategoryClick(category);
  if (typeof opens === "string") openPage(opens);
  else opens();
}

export const logMenuCategoryClick = (category: string) =>
  logAnalyticsEvent("menu_category_click", { menu_category_name: category });

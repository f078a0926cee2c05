/*
 * Draws one group of the drawer's menu as a column of buttons. The group gathers login, bonus and
 * shop state into one object, asks each entry's condition about it, and gives every entry that
 * remains its own row. The row reads the entry's badge and, on a tap, logs the category and opens
 * the target.
 */
import { logMenuCategoryClick } from "@/core/analytics/contentEvents";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { isChildSession } from "@/core/session/isChildSession";
import { useController } from "@/core/state/useController";
import { useIsLoggedInOrExpected } from "@/features/auth/components/useIsLoggedInOrExpected";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ListButtonLeftMenu } from "./ListButtonLeftMenu";
import type { MenuEntry } from "./menuEntries";

interface Props {
  readonly entries: readonly MenuEntry[];
}

/** The entries that this player has on this site. */
export function MenuGroup({ entries }: Props) {
  const isLoggedIn = useIsLoggedInOrExpected();
  const isBonusAllowed = useController(
    UserSessionController,
    ({ profile }) => profile.balance.isBonusAllowed,
  );
  const hasExchangeShop = useController(
    CmsSettingsService,
    ({ settings }) => settings?.casino.enableExchangeShopInLoyalty === true,
  );
  const reader = { isLoggedIn, isBonusAllowed, hasExchangeShop, isChildSession: isChildSession() };
  // Only a missing condition counts as `true` here; one that returns `false` hides the entry.
  return entries
    .filter(({ isShown }) => isShown?.(reader) ?? true)
    .map((entry) => <EntryRow key={entry.title} entry={entry} />);
}

/**
 * Gives rows without a badge something to call, so `EntryRow` can call `useBadge` unconditionally,
 * as React's rules for hooks demand.
 */
const useNoBadge = () => 0;

/**
 * A component of its own because `useBadge` may be a hook: called in the group's `map`, the number
 * of hooks would change with the number of shown entries.
 */
function EntryRow({ entry }: { readonly entry: MenuEntry }) {
  const { title, icon, useBadge = useNoBadge, isFoundByText } = entry;
  return (
    <ListButtonLeftMenu
      testID={isFoundByText ? undefined : `ListButtonLeftMenu_${title}`}
      icon={icon}
      title={translate(title)}
      badge={useBadge()}
      onTap={() => open(entry)}
    />
  );
}

function open({ category, opens }: MenuEntry) {
  if (category) logMenuCategoryClick(category);
  if (typeof opens === "string") openPage(opens);
  else opens();
}

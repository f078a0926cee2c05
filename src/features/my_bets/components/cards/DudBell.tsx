/*
 * Decides whether a bet gets a bell at all, and if so, subscribes to its games with one tap. The
 * outer component checks the site's settings and the bet; the inner one holds the subscription
 * state, so its hooks don't run for bets without a bell.
 */
import { useMemo } from "react";
import type { DudRecord } from "@/core/bets/DudRecord";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { pickedState } from "@/core/platform/pickedState";
import { useBell } from "@/features/notices/bell/components/useBell";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";

interface Props {
  readonly bet: DudRecord;
  /** The site can enable the bell for each of these places. */
  readonly place: "dudCard" | "myDud";
}

/** Subscribes to a notification when the games of an open bet are over. */
export function DudBell({ bet, place }: Props) {
  const { enabled, options } = siteConfig().features.subscribeNotifications;
  return enabled && options[place].enabled && bet.isOpen ? <Bell bet={bet} /> : null;
}

function Bell({ bet: { selections } }: Pick<Props, "bet">) {
  // Several selections can share a game: games 7, 7 and 8 give [7, 8]. The list stays the same
  // array until the selections change.
  const gameIds = useMemo(() => [...new Set(selections.map(({ gameId }) => gameId))], [selections]);
  const { isOn, toggle } = useBell(gameIds);
  return (
    <CustomTapArea
      label={translate("NOTIFICATIONS.BELL")}
      {...pickedState(isOn)}
      hitSlop={12}
      onTap={toggle}
      testID={`NotificationsAppBarBtn_BellIcon_(isSubscribed=${isOn})`}
    >
      <AppIcon
        name="bell"
        size={20}
        color={isOn ? "iconPrimary" : "iconSecondary"}
        isActive={isOn}
      />
    </CustomTapArea>
  );
}

/*
 * Starts sharing a bet through the sharing object of MyBetsController, which also tells which bet
 * is being shared. While that is this bet, a spinner replaces the icon and further taps are
 * disabled. The current theme's colors and the player's odds format go along with the bet.
 */
import type { DudRecord } from "@/core/bets/DudRecord";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { UserSettingsController } from "@/features/settings/UserSettingsController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { Spinner } from "@/ui_kit/states/Spinner";
import { MyBetsController } from "../../MyBetsController";

interface Props {
  readonly bet: DudRecord;
}

/** Shares a bet with others. Renders nothing if the site has turned this off. */
export function ShareDudButton({ bet }: Props) {
  const { sharing } = useController(MyBetsController);
  const userSettings = useController(UserSettingsController);
  const colors = useAppTheme();
  // True for one bet at a time: while bet 7 is being shared, the button of bet 8 stays enabled.
  const isBusy = useNotifier(sharing, ({ sharingDudId }) => sharingDudId === bet.id);
  if (!siteConfig().features.dudShareEnabled) return null;
  const share = () => {
    // Read at the tap rather than during rendering, so a format changed since the last render is
    // used.
    const { oddsFormat } = userSettings.settings;
    sharing.shareDudAction(bet, { colors, oddsFormat });
  };
  return (
    <CustomTapArea
      label={translate("SHARE_DUD.BUTTON")}
      hitSlop={12}
      isEnabled={!isBusy}
      aria-busy={isBusy || undefined}
      onTap={share}
      testID="DudCardHeader_ShareDud.shareDudIcon"
    >
      {isBusy ? <Spinner size={20} /> : <AppIcon name="share" size={20} color="iconSecondary" />}
    </CustomTapArea>
  );
}

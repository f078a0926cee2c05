/*
 * Puts a gift icon on open bets that are neither on hold nor placed with bonus money, if the site
 * has the feature. A tap either opens the page for giving the bet away or, for a gift, an alert
 * with the other player.
 */
import type { DudRecord } from "@/core/bets/DudRecord";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { MyBetsController } from "../../MyBetsController";

interface Props {
  readonly bet: DudRecord;
}

/**
 * Gives an open bet to another player. If the bet is a gift already, shows who got it, or who gave it to
 * the player.
 */
export function GiftDudButton({ bet }: Props) {
  const myBets = useController(MyBetsController);
  const canBeGift = bet.isOpen && !bet.isOnHold && !bet.isBonusMoney;
  if (!siteConfig().features.giftMyDud || !canBeGift) return null;
  // The direction comes from the list's filter, not from the bet. Without a filter, a gift is
  // described as given by the player.
  const isReceived = myBets.filter?.result.gifts === "received";
  return (
    <CustomTapArea
      label={translate("GIFT_DUD.TITLES.PAGE")}
      hitSlop={12}
      onTap={() => (bet.isGift ? showGiftInfo(bet, isReceived) : openGiftDudSheet(bet.id))}
    >
      <AppIcon name="gift" size={20} color={bet.isGift ? "accentIcon" : "iconSecondary"} />
    </CustomTapArea>
  );
}

/**
 * The page takes its parameters as strings, so the ID is converted.
 */
const openGiftDudSheet = (dudId: number) => openPage("GiftDudPage", { dudId: String(dudId) });

/**
 * For a received gift the other player is known by login, for a given one by email.
 */
const showGiftInfo = ({ clientLogin, giftReceiverEmail }: DudRecord, isReceived: boolean) =>
  showAlert(translate(`GIFT_DUD.TITLES.${isReceived ? "GIFTED_FROM" : "GIFTED_TO"}`), {
    subtitle: isReceived ? clientLogin : giftReceiverEmail,
  });

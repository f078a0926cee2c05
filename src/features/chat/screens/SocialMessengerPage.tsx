/*
 * Hands the bet token held by `MyBetsController` to the players' chat, starting at the messenger's
 * form for sharing. As this is a page of its own, the chat counts as open throughout, and an
 * outdated deposit raises its alert once the profile is known.
 */
import { useContext } from "react";
import { View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { MyBetsController } from "@/features/my_bets/MyBetsController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { SocialMessenger } from "../messenger/components/SocialMessenger";

/** The page on which players share one of their bets in the players' chat. */
export function SocialMessengerPage() {
  // Selecting just the token keeps the form in step when another bet is shared.
  const dudToken = useController(MyBetsController, ({ sharing }) => sharing.sharedDudToken);
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <>
      <MainAppBar title={translate("SHARE_DUD.BUTTON")} />
      <PlayersOnly>
        <SocialMessenger initialPage={{ dudToken, link: "/messenger/share-bet-form" }} isOpen />
      </PlayersOnly>
      <View style={{ height: insets?.bottom }} />
    </>
  );
}

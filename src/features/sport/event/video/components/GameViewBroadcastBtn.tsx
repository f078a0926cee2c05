/*
 * Offers a game's stream once the backend has given a usable link for it, and starts it on a tap.
 * The stream or race channel comes from the shared `PartnerStreamsController`, while a
 * `VideoStreamController` of the page loads the link. A tap first checks login and balance, then
 * requests a fresh link, and only its answer hands the sources to the shared controller. That
 * makes this game the playing one, which hides the button.
 */
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { askForLogin } from "@/core/navigation/askForLogin";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { broadcastSourcesFor } from "../BroadcastSource";
import { PartnerStreamsController } from "../PartnerStreamsController";
import { VideoStreamController } from "../VideoStreamController";

interface Props {
  readonly gameId: number;
  readonly isRace?: boolean;
  /** Only the icon, with a large enough tap area. */
  readonly isShort?: boolean;
}

/** Starts a game's stream, if the player may watch it. */
export function GameViewBroadcastBtn({ gameId, isRace = false, isShort = false }: Props) {
  const session = useController(UserSessionController);
  const streams = useController(PartnerStreamsController);
  const config = useNotifier(streams, (all) => all.streamConfigFor(gameId));
  // Only the first channel is used, and only for races. Where there is one, it replaces the game's
  // own stream.
  const channel = useNotifier(streams, ({ channels }) => (isRace ? channels[0] : undefined));
  const isPlaying = useNotifier(streams, ({ selected }) => selected?.gameId === gameId);
  const video = usePageController(VideoStreamController, () => undefined);
  // Each push for the game builds a new config object, so this may run with equal values.
  // `loadGameVideo` compares the values and keeps the link then, so the button doesn't vanish.
  useEffect(() => {
    video.loadGameVideo(channel ? { channel } : { current: config });
  }, [video, config, channel]);
  const isKnown = useNotifier(video, ({ link }) => link !== "");
  const [isOpening, setOpening] = useState(false);
  // This return has to stay below all the hooks, which must run in the same order on each render.
  if (!isKnown || isPlaying) return null;

  const open = () => {
    setOpening(true);
    // The callback runs after the controller has stored the answer, so `video.error` belongs to
    // this request. A failed one keeps the former link, and the button remains for another try.
    video.renew(() => {
      setOpening(false);
      if (video.error) showAlert(video.error);
      else streams.play(broadcastSourcesFor(video, gameId));
    });
  };
  const tap = () => {
    const { isLoggedIn, isProfileLoaded, profile } = session;
    // A channel carries no guest flag, so it requires a login even if the game's own stream is
    // open to guests.
    const isForGuests = !channel && config?.isGuest;
    if (!isForGuests && !isLoggedIn) return askForLogin("BROADCAST", open);
    // Only a loaded profile can tell that the balance is empty.
    const hasNothing = isLoggedIn ? isProfileLoaded && profile.balance.balance.lte(0) : true;
    // Guests count as having nothing, so they need a stream that has both flags. While a player's
    // profile is still loading, `hasNothing` is false and the tap goes on.
    if (!config?.allowZeroBalance && hasNothing) return askForDeposit(streams);
    open();
  };
  const isFastTv = streams.isFastTvStream(gameId);
  return (
    <CustomTapArea
      label={translate("BROADCAST.WATCH")}
      isLoading={isOpening}
      isEnabled={!isOpening}
      hitSlop={isShort ? 0 : 10}
      onTap={tap}
      testID={`GameViewBroadcastBtn_Icon_${isFastTv ? "fasttv" : "broadcast"}`}
      style={[styles.button, isShort && styles.short]}
    >
      <AppIcon name={isFastTv ? "flash" : "video"} size={20} />
      {!isShort && (
        <AppText weight={600} maxFontSizeMultiplier={1.2}>
          {translate("BROADCAST.WATCH")}
        </AppText>
      )}
    </CustomTapArea>
  );
}

const askForDeposit = (streams: PartnerStreamsController) =>
  showAlert(translate("BROADCAST.ERRORS.TITLE"), {
    subtitle: translate("BROADCAST.ERRORS.DEPOSIT_SUB_TITLE"),
    primaryAction: {
      label: translate("BROADCAST.ERRORS.DEPOSIT_BUTTON"),
      style: "constructive",
      // Stops the stream that may be playing from another game, which would otherwise go on as the
      // small player over the deposit page.
      onPressed() {
        streams.clearSelectionAndNotify();
        openPage("DepositPage", { balance: "sport" });
      },
    },
    lastAction: { label: translate("BROADCAST.ERRORS.CANCEL_BUTTON"), style: "cancel" },
  });

const styles = StyleSheet.create({
  button: { flexDirection: "row", alignItems: "center", gap: 8 },
  short: { width: 44, height: 44, justifyContent: "center" },
});

/*
 * Shows one challenge request in one of two forms, chosen by its version, around the same page
 * element. Version 2 fills the screen with a barrier, a card and a close button; another version
 * keeps the page in a covered, transparent box of one point. The page reports its result to the
 * host by itself, while this view only adds the player's ways to give up, which both end in
 * `host.cancel`. It never removes itself: the overlay view renders it for as long as the host has
 * a current request.
 */
import { useCallback, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaProvider, SafeAreaView } from "react-native-safe-area-context";
import type { CaptchaChallengeHost } from "@/core/backend/captcha/CaptchaChallengeHost";
import type { CaptchaChallengeRequest } from "@/core/backend/captcha/CaptchaChallengeRequest";
import { translate } from "@/core/localization/translate";
import { watchBackButton } from "@/core/platform/watchBackButton";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { CaptchaPageFrame } from "./CaptchaPageFrame";

interface Props {
  readonly request: CaptchaChallengeRequest;
  readonly host: CaptchaChallengeHost;
  /** The app's lock covers the challenge. */
  readonly isLocked: boolean;
}

/** One challenge: a card to solve over the darkened app, or a page that works invisibly. */
export function CaptchaChallengeView({ request, host, isLocked }: Props) {
  const colors = useAppTheme();
  const isForPlayer = request.version === 2;
  // Stays the same function while the host does. The effect below depends on it, so a new one at
  // each render would remove and add the back button's watcher each time.
  const close = useCallback(() => host.cancel("user_cancelled_v2_challenge"), [host]);
  // The back button closes the challenge. Without this, it would close the hidden page beneath.
  useEffect(
    () => (isForPlayer && !isLocked ? watchBackButton(close) : undefined),
    [isForPlayer, isLocked, close],
  );
  const page = <CaptchaPageFrame request={request} host={host} />;
  if (!isForPlayer) {
    return (
      <CoverableView isCovered style={styles.unseen}>
        {page}
      </CoverableView>
    );
  }

  // The challenge brings its own safe area provider, so its insets don't hang on one further up,
  // even when it is rendered inside a window overlay.
  return (
    <View
      accessibilityViewIsModal
      style={[StyleSheet.absoluteFill, { backgroundColor: colors.modalBarrier }]}
    >
      <SafeAreaProvider>
        <SafeAreaView style={styles.filling}>
          <View style={styles.filling}>
            <View style={[styles.card, { backgroundColor: colors.onImage }]}>{page}</View>
            <CustomTapArea label={translate("CAPTCHA.CLOSE")} onTap={close} style={styles.close}>
              <AppIcon name="close" color="onDarkIcon" />
            </CustomTapArea>
          </View>
        </SafeAreaView>
      </SafeAreaProvider>
    </View>
  );
}

/**
 * The card starts 48 points down, which leaves a strip above it for the close button at 4 points
 * from the top.
 */
const styles = StyleSheet.create({
  // Phones may not run a web page of size 0.
  unseen: {
    position: "absolute",
    width: 1,
    height: 1,
    opacity: 0,
    overflow: "hidden",
    pointerEvents: "none",
  },
  filling: { flex: 1 },
  card: {
    flex: 1,
    marginTop: 48,
    marginHorizontal: 12,
    marginBottom: 12,
    borderRadius: 12,
    overflow: "hidden",
  },
  close: { position: "absolute", top: 4, end: 8, padding: 8 },
});

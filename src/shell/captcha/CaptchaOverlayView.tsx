import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import type { CaptchaChallengeHost } from "@/core/backend/captcha/CaptchaChallengeHost";
import { WindowOverlay } from "@/core/platform/WindowOverlay";
import { useNotifier } from "@/core/state/useNotifier";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { CaptchaChallengeView } from "./CaptchaChallengeView";

interface Props {
  readonly host: CaptchaChallengeHost;
  readonly isLocked: boolean;
  /**
   * Toasts and alerts. On iPhones the latest overlay is on top, so they wait until the challenge is
   * over.
   */
  readonly notices: ReactNode;
  readonly children: ReactNode;
}

/** The app, and over it the CAPTCHA challenge that is running. */
export function CaptchaOverlayView({ host, isLocked, notices, children }: Props) {
  const request = useNotifier(host, ({ currentRequest }) => currentRequest);

  useEffect(() => {
    host.attach();
    return () => host.detach();
  }, [host]);

  // Only version 2 of the CAPTCHA shows players a challenge. The other versions work invisibly.
  const isForPlayer = request?.version === 2;
  const challenge = request && (
    <CaptchaChallengeView key={request.id} request={request} host={host} isLocked={isLocked} />
  );
  return (
    <>
      <CoverableView isCovered={isForPlayer} style={styles.app}>
        {children}
      </CoverableView>
      {!isLocked && !isForPlayer && notices}
      {isForPlayer ? (
        <TopLayer key={request.id} isLocked={isLocked}>
          {challenge}
        </TopLayer>
      ) : (
        challenge
      )}
    </>
  );
}

/**
 * Renders a CAPTCHA above sheets and alerts, but below the lock. One that starts while the app is locked
 * moves up once it's unlocked.
 */
function TopLayer({ isLocked, children }: Pick<Props, "isLocked" | "children">) {
  const [isUp, setUp] = useState(!isLocked);
  if (!isLocked && !isUp) setUp(true);
  return isUp ? <WindowOverlay>{children}</WindowOverlay> : children;
}

const styles = StyleSheet.create({ app: { flex: 1 } });

import { type ReactNode, useEffect } from "react";
import type { CaptchaChallengeHost } from "@/core/backend/captcha/CaptchaChallengeHost";
import { useNotifier } from "@/core/state/useNotifier";
import { CaptchaChallengeView } from "./CaptchaChallengeView";

interface Props {
  readonly host: CaptchaChallengeHost;
  readonly children: ReactNode;
}

/** The app, and over it the CAPTCHA challenge that is running. */
export function CaptchaOverlayView({ host, children }: Props) {
  const request = useNotifier(host, ({ currentRequest }) => currentRequest);

  useEffect(() => {
    host.attach();
    return () => host.detach();
  }, [host]);

  return (
    <>
      {children}
      {request && <CaptchaChallengeView key={request.id} request={request} host={host} />}
    </>
  );
}

import { useRef } from "react";
import type { Json, JsonMap } from "@/core/backend/protocol";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { embeddedPage } from "@/core/platform/embeddedPage";
import { readPostedMap } from "@/core/platform/readPostedMap";
import type { WebFrameHandle } from "@/core/platform/WebFrameProps";
import { currentJwe } from "@/core/session/currentJwe";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";
import { buildIntroduction, messengerUrl } from "../messengerPage";

/** All that the messenger says has this in it. */
const word = "social-iframe-";

/** The messenger, for whoever is logged in. It asks who that is, and what to open. */
export function MessengerFrame({ wish }: { readonly wish: JsonMap }) {
  const colors = useAppTheme();
  // After a break the player gets another proof of who they are. The page stays, with what is typed.
  const player = useController(UserSessionController, () => currentJwe() && currentUserId());
  const frame = useRef<WebFrameHandle>(null);
  const url = messengerUrl();
  if (!player || !url) return null;
  const hear = (text: Json | undefined) => {
    if (readPostedMap(text).type !== `${word}initiated`) return;
    frame.current?.post(buildIntroduction(colors, wish), url.origin);
  };
  return (
    <WebPageContent
      key={player}
      ref={frame}
      page={embeddedPage(url.href, word)}
      onNavigate={(_address, isMainFrame) => !isMainFrame}
      onOpenWindow={openOutsideLink}
      onMessage={(name, text) => name === word && hear(text)}
    />
  );
}

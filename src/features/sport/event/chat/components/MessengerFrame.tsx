/*
 * Embeds the messenger's page and answers its opening message. The page posts JSON text; when its
 * type is `social-iframe-initiated`, the frame gets back an introduction built from the theme's
 * colours and the wish. Without a token or a messenger address nothing is drawn.
 */
import { useRef } from "react";
import { isMap } from "@/core/backend/isMap";
import type { Json, JsonMap } from "@/core/backend/protocol";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { embeddedPage } from "@/core/platform/embeddedPage";
import type { WebFrameHandle } from "@/core/platform/WebFrameProps";
import { currentJwe } from "@/core/session/currentJwe";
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
  // Also the frame's key: another token mounts a new page, which has to introduce itself again.
  const token = useController(UserSessionController, () => currentJwe());
  const frame = useRef<WebFrameHandle>(null);
  const url = messengerUrl();
  if (!token || !url) return null;
  const hear = (text: Json | undefined) => {
    if (readType(text) !== `${word}initiated`) return;
    frame.current?.post(buildIntroduction(colors, wish), url.origin);
  };
  return (
    <WebPageContent
      key={token}
      ref={frame}
      page={embeddedPage(url.href, word)}
      onNavigate={(_address, isMainFrame) => !isMainFrame}
      onOpenWindow={openOutsideLink}
      onMessage={(name, text) => name === word && hear(text)}
    />
  );
}

/**
 * Gives undefined for whatever isn't a JSON map, so that `hear` ignores it. A missing text becomes
 * the string "undefined", which doesn't parse and ends in the catch.
 */
function readType(text: Json | undefined) {
  try {
    const message: unknown = JSON.parse(String(text));
    return isMap(message) ? message.type : undefined;
  } catch {
    return undefined;
  }
}

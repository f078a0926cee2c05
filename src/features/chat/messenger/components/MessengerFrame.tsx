import { useEffect, useEffectEvent, useRef } from "react";
import { isMap } from "@/core/backend/isMap";
import type { Json, JsonMap } from "@/core/backend/protocol";
import { isAddressAt } from "@/core/links/isAddressAt";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { embeddedPage } from "@/core/platform/embeddedPage";
import { ownAddress } from "@/core/platform/frameTrust";
import { readPostedMap } from "@/core/platform/readPostedMap";
import type { WebFrameHandle } from "@/core/platform/WebFrameProps";
import { currentJwe } from "@/core/session/currentJwe";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { WebTracesController } from "@/features/web/WebTracesController";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";
import { ChatSkeleton } from "../../components/ChatSkeleton";
import { buildIntroduction, messengerUrl } from "../messengerPage";
import { openRequestedChat } from "./openRequestedChat";
import { useCanBeHeard } from "./useCanBeHeard";

/** All that the messenger says has this in it. */
const word = "social-iframe-";

interface Props {
  /** What to open there. Another wish is another page. */
  readonly wish: JsonMap;
  /** It stands in the players' chat over all pages, not on a page of its own. */
  readonly isTalk?: boolean;
}

/** The messenger, for whoever is logged in. It asks who that is, and what to open. */
export function MessengerFrame({ wish, isTalk = false }: Props) {
  const colors = useAppTheme();
  // After a break the player gets another proof of who they are. The page stays, with what is typed.
  const player = useController(UserSessionController, () => currentJwe() && currentUserId());
  const hasTraces = useController(WebTracesController, ({ hasOthersTraces }) => hasOthersTraces);
  const betslip = useController(BetslipController);
  const frame = useRef<WebFrameHandle>(null);
  const isAtHome = useRef(true);
  const { isSeen, canBeHeard } = useCanBeHeard(isTalk);
  const url = messengerUrl();
  const isIntroduced = useRef(false);
  const introduce = () => {
    isIntroduced.current = true;
    if (url) frame.current?.post(buildIntroduction(colors, wish), url.origin);
  };
  const changeColors = useEffectEvent(() => isIntroduced.current && introduce());
  // biome-ignore lint/correctness/useExhaustiveDependencies: the messenger wears those of the app.
  useEffect(() => void changeColors(), [colors]);
  if (!player || !url) return null;
  if (hasTraces) return <ChatSkeleton />;

  const hear = (text: Json | undefined) => {
    const { type, data } = readPostedMap(text);
    if (type === `${word}initiated`) introduce();
    else if (isMap(data) && canBeHeard()) {
      if (type === `${word}redirect`) openRequestedChat(data);
      if (type === `${word}sharebet` && Number.isSafeInteger(Number(data.id ?? Number.NaN))) {
        betslip.booking.shared.open(Number(data.id));
      }
    }
  };
  const page = embeddedPage(url.href, word);
  return (
    <WebPageContent
      key={player + JSON.stringify(wish)}
      ref={frame}
      page={page}
      isIdle={!isSeen}
      skeleton={<ChatSkeleton />}
      onNavigate={(_address, isMainFrame) => !isMainFrame}
      onLoad={(address) => {
        isAtHome.current = isAddressAt(address, [new URL(ownAddress({ page })).origin]);
      }}
      onOpenWindow={(address) => isAtHome.current && canBeHeard() && openOutsideLink(address)}
      onMessage={(name, text) => name === word && hear(text)}
    />
  );
}

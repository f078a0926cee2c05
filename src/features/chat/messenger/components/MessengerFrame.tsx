import { useEffect, useEffectEvent, useRef } from "react";
import { StyleSheet, View } from "react-native";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { isAddressAt } from "@/core/links/isAddressAt";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { embeddedPage } from "@/core/platform/embeddedPage";
import { ownAddress } from "@/core/platform/frameTrust";
import { readPostedObject } from "@/core/platform/readPostedObject";
import type { WebFrameHandle } from "@/core/platform/WebFrameProps";
import { currentJwe } from "@/core/session/currentJwe";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { BrowsingDataController } from "@/features/auth/BrowsingDataController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { useAnsweringPage } from "@/ui_kit/states/useAnsweringPage";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";
import { ChatCover } from "../../components/ChatCover";
import { ChatSkeleton } from "../../components/ChatSkeleton";
import { useFrameAccess } from "../../components/useFrameAccess";
import { buildIntroduction, messengerUrl } from "../messengerPage";
import { openRequestedChat } from "./openRequestedChat";

/** Every message of the messenger has a type with this prefix. */
const word = "social-iframe-";

interface Props {
  /** What the messenger opens, and whether it's read-only. A change reloads the page. */
  readonly wish: JsonObject;
  /**
   * Whether the messenger is in the players' chat, which opens over other pages, and not on
   * `MessengerPage`.
   */
  readonly isTalk?: boolean;
}

/** The messenger of the logged-in player. */
export function MessengerFrame({ wish, isTalk = false }: Props) {
  const player = useController(UserSessionController, () => currentUserId());
  const hasForeignData = useController(
    BrowsingDataController,
    ({ hasOthersData }) => hasOthersData,
  );
  const url = messengerUrl();
  if (!player || !url) return null;
  if (hasForeignData) return <ChatSkeleton />;
  return <Messenger key={player + JSON.stringify(wish)} url={url} wish={wish} isTalk={isTalk} />;
}

/**
 * The messenger's web page. It first asks who the player is, and what to open; until then, a skeleton
 * covers it.
 */
function Messenger({ url, wish, isTalk }: Required<Props> & { readonly url: URL }) {
  const colors = useAppTheme();
  const session = useController(UserSessionController);
  // A reconnect brings a new auth token. The page stays, with what the player is typing.
  const hasProof = useController(UserSessionController, () => currentJwe() !== "");
  const betslip = useController(BetslipController);
  const frame = useRef<WebFrameHandle>(null);
  const isAtHome = useRef(true);
  const { isSeen, hasAccess } = useFrameAccess(isTalk);
  const { status, setStatus, attempt, retry } = useAnsweringPage();
  const introduce = () => frame.current?.post(buildIntroduction(colors, wish), url.origin);
  const changeColors = useEffectEvent(() => status === "ready" && introduce());
  // biome-ignore lint/correctness/useExhaustiveDependencies: the messenger wears those of the app.
  useEffect(() => void changeColors(), [colors]);

  const hear = (text: Json | undefined) => {
    const { type, data } = readPostedObject(text);
    if (type === `${word}initiated`) {
      introduce();
      setStatus("ready");
    } else if (isJsonObject(data) && hasAccess()) {
      if (type === `${word}redirect`) openRequestedChat(data);
      if (type === `${word}sharebet` && Number.isSafeInteger(Number(data.id ?? Number.NaN))) {
        betslip.booking.shared.open(Number(data.id));
      }
    }
  };
  const tryAgain = () => {
    retry();
    if (!hasProof) session.renewJwe();
  };
  const page = embeddedPage(url.href, word);
  return (
    <View style={styles.frame}>
      {hasProof && (
        <WebPageContent
          key={attempt}
          ref={frame}
          page={page}
          isIdle={!isSeen}
          skeleton={<ChatSkeleton />}
          onNavigate={(_address, isMainFrame) => !isMainFrame}
          onLoad={(address) => {
            isAtHome.current = isAddressAt(address, [new URL(ownAddress({ page })).origin]);
          }}
          onOpenWindow={(address) => isAtHome.current && hasAccess() && openOutsideLink(address)}
          onDownload={(address) => hasAccess() && openOutsideLink(address)}
          onMessage={(name, text) => name === word && hear(text)}
          onStatus={(next) => next === "error" && setStatus("silent")}
        />
      )}
      {status !== "ready" && <ChatCover isSilent={status === "silent"} onRetry={tryAgain} />}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });

/*
 * Embeds the social service's friends list and answers its messages. The page announces itself
 * first, and the section replies with the player's ID, token, language and partner. Later the page
 * may ask for a chat, which is passed to `openRequestedChat` if the list isn't covered.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import type { Json } from "@/core/backend/protocol";
import { webValues } from "@/core/brand/webValues";
import { siteConfig } from "@/core/config/siteConfig";
import { webPlaces } from "@/core/config/webPlaces";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { embeddedPage } from "@/core/platform/embeddedPage";
import { readPostedObject } from "@/core/platform/readPostedObject";
import { WebFrame } from "@/core/platform/WebFrame";
import type { WebFrameHandle } from "@/core/platform/WebFrameProps";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { useFrameAccess } from "../../components/useFrameAccess";
import { openRequestedChat } from "./openRequestedChat";

/** Prefix of the types of all messages to and from the social service's page. */
const word = "social-iframe-";

/** The player's friends, as the social service knows them. */
export function FriendsSystemSection() {
  // Read through the session controller, so that a change of player renders again. As the frame's
  // key, it then replaces the page, and the next player doesn't see the previous one's friends.
  const player = useController(UserSessionController, () => currentUserId());
  const frame = useRef<WebFrameHandle>(null);
  const { hasAccess } = useFrameAccess();
  const { socialUrl } = webPlaces;
  // An empty `socialUrl` must stop here, because `new URL` throws on an empty base.
  if (!webValues.hasFriendsList || player === "" || socialUrl === "") return null;

  const introduce = () => {
    const message = {
      type: `${word}friendsListInit`,
      data: {
        authToken: currentAuthToken(),
        userId: player,
        language: languageCodeFor("short"),
        partnerId: siteConfig().partner.id,
      },
    };
    // Only delivered if the frame still shows the social service's site: the message contains the auth
    // token.
    frame.current?.post(message, new URL(socialUrl).origin);
  };
  // The introduction needs no access check, so a covered page can still finish loading. Opening a
  // chat does need one, as it changes what the player sees.
  const hear = (text: Json | undefined) => {
    const { type, data } = readPostedObject(text);
    if (type === `${word}initiated`) introduce();
    if (type === `${word}redirect` && isJsonObject(data) && hasAccess()) openRequestedChat(data);
  };
  return (
    <View style={styles.frame}>
      <WebFrame
        key={player}
        ref={frame}
        page={embeddedPage(new URL("/iframe/friendsList", socialUrl).href, word)}
        isTransparent
        onNavigate={(_address, isMainFrame) => !isMainFrame}
        onMessage={(name, text) => name === word && hear(text)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { height: 80 } });

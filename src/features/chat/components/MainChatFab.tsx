import { memo, type ReactNode, useContext, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { FabFrame } from "@/ui_kit/frames/FabFrame";
import { ChatWidgetController } from "../ChatWidgetController";
import { readOfferedChats } from "./chats";
import { RoundChatButton } from "./RoundChatButton";
import { useOpenChat } from "./useOpenChat";

interface Props {
  /** Which page it is, for the statistics: "main_navigation". */
  readonly place: string;
  /** The page is there for those who need help. */
  readonly isHelp?: boolean;
  /** The button would lie over others. */
  readonly isHidden?: boolean;
  readonly children: ReactNode;
}

/** A page from which players can talk with somebody: the floating button lies over it. */
export function MainChatFab({ place, isHelp = false, isHidden = false, children }: Props) {
  // The site's switches may change for a player who has just logged in.
  const revision = useNotifier(mainTabs, ({ revision }) => revision);
  const hasButton = !isHidden && readOfferedChats(isHelp).length > 0;
  const draw = (footer: number) => (
    <FloatingButton key={revision} place={place} isHelp={isHelp} footer={footer} />
  );
  return <FabFrame button={hasButton ? draw : undefined}>{children}</FabFrame>;
}

interface ButtonProps {
  readonly place: string;
  readonly isHelp: boolean;
  readonly footer: number;
}

/** A page that changes around it doesn't draw it anew. */
const FloatingButton = memo(function FloatingButton({ place, isHelp, footer }: ButtonProps) {
  const controller = useController(ChatWidgetController);
  const isCovered = useController(ChatWidgetController, ({ coversPage }) => coversPage);
  const openChat = useOpenChat();
  const insets = useContext(SafeAreaInsetsContext);
  const view = useRef<View>(null);
  const [first, ...others] = readOfferedChats(isHelp);
  // The chats bring their own, at the same place: it closes them.
  if (!first || isCovered) return null;
  const isAlone = others.length === 0;
  const tap = () =>
    view.current?.measureInWindow((_x, top) => {
      controller.setButton(place, top);
      if (isAlone) openChat(first, place);
      else controller.openMenu();
    });
  return (
    <View ref={view} style={[styles.place, { bottom: 16 + (footer || (insets?.bottom ?? 0)) }]}>
      <RoundChatButton
        icon={isAlone ? first.icon : "chat"}
        isAccented={isHelp}
        label={translate(isAlone ? first.title : "MAIN_FAB_TOOLTIP.OPEN")}
        onTap={tap}
      />
    </View>
  );
});

const styles = StyleSheet.create({ place: { position: "absolute", end: 8 } });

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
  /** The page's name in analytics, such as "main_navigation". */
  readonly place: string;
  /** Whether the page is a help page. */
  readonly isHelp?: boolean;
  /** Set it where the button would cover others. */
  readonly isHidden?: boolean;
  readonly children: ReactNode;
}

/** A page with a floating button that opens the chats. */
export function MainChatFab({ place, isHelp = false, isHidden = false, children }: Props) {
  // A login may change the site's feature switches.
  const revision = useNotifier(mainTabs, ({ revision }) => revision);
  const hasButton = !isHidden && readOfferedChats(isHelp).length > 0;
  const renderButton = (footer: number) => (
    <FloatingButton key={revision} place={place} isHelp={isHelp} footer={footer} />
  );
  return <FabFrame button={hasButton ? renderButton : undefined}>{children}</FabFrame>;
}

interface ButtonProps {
  readonly place: string;
  readonly isHelp: boolean;
  readonly footer: number;
}

/** Memoised: it doesn't re-render with the page around it. */
const FloatingButton = memo(function FloatingButton({ place, isHelp, footer }: ButtonProps) {
  const controller = useController(ChatWidgetController);
  const isCovered = useController(ChatWidgetController, ({ coversPage }) => coversPage);
  const openChat = useOpenChat();
  const insets = useContext(SafeAreaInsetsContext);
  const view = useRef<View>(null);
  const [first, ...others] = readOfferedChats(isHelp);
  // Open chats have a close button at the same place.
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

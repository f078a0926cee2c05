import { useMemo, useState } from "react";
import { useController } from "@/core/state/useController";
import { ChatWidgetController } from "../ChatWidgetController";
import { buildSupportPage } from "../support/buildSupportPage";
import { findWebChat } from "../support/findWebChat";
import { SupportChatPage } from "./SupportChatPage";

/** The site's support chat, alone or embedded in a help page. */
export function SupportTalk() {
  const around = useController(ChatWidgetController, ({ content }) => content?.html);
  // Read once: a change of settings must not end the conversation.
  const [chat] = useState(findWebChat);
  const page = useMemo(() => chat && buildSupportPage(chat, around), [chat, around]);
  return chat && page && <SupportChatPage key={around} name="support" page={page} {...chat} />;
}

import { useMemo, useState } from "react";
import { useController } from "@/core/state/useController";
import { ChatWidgetController } from "../ChatWidgetController";
import { buildSupportPage } from "../support/buildSupportPage";
import { findWebChat } from "../support/findWebChat";
import { SupportChatPage } from "./SupportChatPage";

/** The site's support, in the help page that was handed over or by itself. */
export function SupportTalk() {
  const around = useController(ChatWidgetController, ({ content }) => content?.html);
  // Whatever changes later, the talk goes on.
  const [chat] = useState(findWebChat);
  const page = useMemo(() => chat && buildSupportPage(chat, around), [chat, around]);
  return chat && page && <SupportChatPage key={around} name="support" page={page} {...chat} />;
}

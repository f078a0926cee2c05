import { useState } from "react";
import type { JsonObject } from "@/core/backend/protocol";
import { useController } from "@/core/state/useController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { SupportChatPage } from "../components/SupportChatPage";
import { wrapHtmlDocument } from "../support/wrapHtmlDocument";
import { findAssistantChat } from "./findAssistantChat";

/**
 * The betting assistant: a chatbot that suggests bets, and adds those that the player accepts to the
 * betslip.
 */
export function AssistantTalk() {
  const betslip = useController(BetslipController);
  // Read once: a change of settings must not end the conversation.
  const [talk] = useState(() => {
    const chat = findAssistantChat();
    return chat && { chat, page: { html: wrapHtmlDocument(chat.snippet), baseUrl } };
  });
  const handleAction = (action: string, { event_id, game_id, market_id }: JsonObject) => {
    if (action !== "betslip") return;
    const [eventId, gameId, marketId] = [event_id, game_id, market_id].map(Number);
    if (!isId(eventId) || !isId(gameId) || !isId(marketId)) return;
    if (!betslip.mayBet()) return;
    // The betslip loads the price, and tells the player if the outcome has closed by now.
    betslip.addSelection({ eventId, gameId, marketId, price: 0 });
    // With quick bet on, the betslip would stay hidden.
    betslip.sheet.collapse();
  };
  return (
    talk && (
      <SupportChatPage name="assistant" page={talk.page} {...talk.chat} onAction={handleAction} />
    )
  );
}

const baseUrl = "http://localhost/";

const isId = (found: number | undefined): found is number =>
  Number.isSafeInteger(found) && Number(found) > 0;

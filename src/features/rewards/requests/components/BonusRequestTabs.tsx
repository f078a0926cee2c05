/*
 * Joins the request tab and the history tab, and gives both the same prompt for switching to the
 * token account. The selected index comes from a navigation value, so code elsewhere can change
 * the tab too.
 */
import { useCallback, useEffect } from "react";
import { translate } from "@/core/localization/translate";
import { useTabIndex } from "@/core/navigation/useTabIndex";
import { useController } from "@/core/state/useController";
import { useKzqAccountPrompt } from "@/features/auth/components/useKzqAccountPrompt";
import { TabbedPages } from "@/ui_kit/tabs/TabbedPages";
import { BonusesController } from "../../BonusesController";
import { BonusRequestHistoryTab } from "./BonusRequestHistoryTab";
import { BonusRequestTab } from "./BonusRequestTab";

/**
 * The history has to stay at position 1: the effect below selects it by that number, as do the
 * tests.
 */
const tabs = [
  { id: 0, title: "BONUSES.REQUESTS.REQUEST", Content: BonusRequestTab },
  { id: 1, title: "BONUSES.TABS.SPORTSBOOK.REQUEST_HISTORY", Content: BonusRequestHistoryTab },
];

type Tab = (typeof tabs)[number];

/** Where players request a bonus, and see what became of earlier requests. */
export function BonusRequestTabs() {
  const { requests } = useController(BonusesController);
  const [index, select] = useTabIndex("bonusRequestScreenIndex", tabs.length);
  const offerTokenAccount = useKzqAccountPrompt();
  // `openToday` sets this flag before it opens the page. It is used up here, so that the next
  // ordinary visit doesn't jump to the history.
  useEffect(() => {
    if (requests.opensWithHistory) select(1);
    requests.opensWithHistory = false;
  }, [requests, select]);
  // Runs on mounting and on each change of tab, but loads only if a period has been chosen.
  useEffect(() => {
    // The player may have made a request since the list was loaded.
    if (tabs[index]?.Content === BonusRequestHistoryTab && requests.period) requests.load();
  }, [requests, index]);
  const renderPage = useCallback(
    ({ Content }: Tab) => <Content offerTokenAccount={offerTokenAccount} />,
    [offerTokenAccount],
  );
  return (
    <TabbedPages
      tabs={tabs}
      labelOf={({ title }) => translate(title)}
      index={index}
      onSelected={select}
      renderPage={renderPage}
    />
  );
}

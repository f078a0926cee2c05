/*
 * Shows the running jackpots as a moving strip, with optional badges on top. The controller
 * supplies the ids and the loading status, and each item reads its own jackpot by id, so the strip
 * itself needs only the list of ids. WatchedJackpots surrounds even the empty strip, because the
 * amounts have to be requested before there is anything to show. A tap on a jackpot logs an event
 * and opens the page for that id.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { isLoadPending } from "@/core/backend/LoadStatus";
import { siteConfig } from "@/core/config/siteConfig";
import type { CmsBadge } from "@/core/content/CmsBadge";
import { openPage } from "@/core/navigation/openPage";
import { useHasCasino } from "@/core/navigation/useHasCasino";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import type { CMSPopupLocation } from "@/features/notices/popups/CMSPopupLocation";
import { PopupTrigger } from "@/features/notices/popups/components/PopupTrigger";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { Carousel } from "@/ui_kit/carousel/Carousel";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { GameBadgeRow } from "@/ui_kit/odds/GameBadgeRow";
import { LiveCounter } from "@/ui_kit/text/LiveCounter";
import { JackpotController } from "../JackpotController";
import { useJackpot } from "./useJackpot";
import { WatchedJackpots } from "./WatchedJackpots";

interface Props {
  /** Where the jackpots are shown, for analytics. */
  readonly place: string;
  /**
   * Drawn over the strip, also while there are no jackpots in it yet.
   */
  readonly badges?: readonly CmsBadge[];
}

/**
 * Shared by the carousel and the reserved strip, so the space stays the same when the amounts
 * arrive.
 */
const height = 56;

/**
 * Kept outside the component so that each render passes the same array.
 */
const popupPlaces: readonly CMSPopupLocation[] = ["jackpots"];

/** A strip of jackpots with their current amounts. Without any it takes no space. */
export function JackpotsChapter({ place, badges = [] }: Props) {
  // Selected apart from the status, so each value is compared on its own.
  const ids = useController(JackpotController, ({ runningIds }) => runningIds);
  const isWaiting = useController(JackpotController, ({ status }) => isLoadPending(status));
  // Reserves the space before the amounts have loaded, so that the page below doesn't jump.
  const hasRoom = ids.length > 0 || isWaiting;
  const hasCasino = useHasCasino();
  // Remembers the answer of the first render. If the casino disappears later, an empty strip of
  // the same height remains and the page below doesn't move; if there was no casino at first, the
  // empty view takes no height.
  const [hadCasino] = useState(hasCasino);
  if (!hasCasino) return <View style={hadCasino && hasRoom && styles.strip} />;
  return (
    <WatchedJackpots>
      <ExpandCollapse isOpen={hasRoom}>
        {ids.length > 0 && <PopupTrigger places={popupPlaces} />}
        <View style={styles.strip}>
          {ids.length > 0 && (
            <Carousel
              items={ids}
              keyOf={(id) => id}
              renderItem={(id) => <RunningJackpot id={id} place={place} />}
              height={height}
              cardWidth={183}
              pause={4500}
            />
          )}
          {badges.length > 0 && (
            <View style={styles.badges}>
              <GameBadgeRow badges={badges} size="slot" isAtEnd />
            </View>
          )}
        </View>
      </ExpandCollapse>
    </WatchedJackpots>
  );
}

/**
 * The id can outlive its jackpot for a moment, so a missing one draws nothing. The amount is that
 * of the first pool, and undefined if there are no pools.
 */
function RunningJackpot({ id, place }: { readonly id: string; readonly place: string }) {
  const jackpot = useJackpot(id);
  if (!jackpot) return null;
  const { name, currency, pools } = jackpot;
  const counter = (
    <LiveCounter
      name={name}
      value={pools[0]?.collectedAmount}
      currency={currency}
      testID={`BasicJackpots_AnimatedFlipCounter_${name}`}
    />
  );
  // Where the site has turned taps off, the counter is returned bare, without a tap area.
  if (!siteConfig().jackpot.clickable) return counter;
  const open = () => {
    const event = { user_id: currentUserId(), place, jackpot_name: name };
    logAnalyticsEvent("jackpot_button_click", event);
    openPage("JackpotsPage", { jackpotId: id });
  };
  return <CustomTapArea onTap={open}>{counter}</CustomTapArea>;
}

/**
 * The badges ignore pointer events because they lie over the carousel: a tap on them has to reach
 * the jackpot beneath.
 */
const styles = StyleSheet.create({
  strip: { height },
  badges: { position: "absolute", top: 4, start: 12, end: 12, pointerEvents: "none" },
});

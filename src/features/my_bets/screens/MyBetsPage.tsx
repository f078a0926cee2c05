/*
 * Shows the player's bets, with a header when the page isn't a main tab. The frame's kind also
 * decides whether the controller's filter is cleared. Where the site's booking feature is on, a
 * tab bar switches between two contents by one shared index; otherwise the bets stand alone
 * without a bar.
 */
import { useLayoutEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { KeepAliveView } from "@/page_frame/KeepAliveView";
import { usePageFrame } from "@/page_frame/PageFrame";
import { PageHeader } from "@/page_frame/PageHeader";
import { TextTabBarButton } from "@/ui_kit/tabs/TextTabBarButton";
import { MyBetsController } from "../MyBetsController";
import { BetsTab } from "./BetsTab";
import { BookingTab } from "./BookingTab";

/** The player's placed bets, as a main tab or page, with a second tab for booked bets. */
export function MyBetsPage() {
  const { kind } = usePageFrame();
  const myBets = useController(MyBetsController);
  // Players who open the page are looking for a certain bet, which the main tab's filter might hide.
  useLayoutEffect(() => {
    // As a layout effect, this runs before the first paint, and again if kind changes.
    if (kind !== "tab") myBets.clearFilter();
  }, [myBets, kind]);
  return (
    <>
      {kind !== "tab" && <PageHeader title={translate("LEFT_DRAWER.MY_BETS")} />}
      {siteConfig().features.dudBooking ? <Tabs /> : <BetsTab />}
    </>
  );
}

/**
 * The order matters: a tab's place here is its index in the bar. The title also serves as the
 * React key, so no two may be equal.
 */
const tabs = [
  { title: "MY_BETS_PAGE.BETS_TAB.TITLE", Content: BetsTab },
  { title: "MY_BETS_PAGE.BOOKING_TAB.TITLE", Content: BookingTab },
] as const;

function Tabs() {
  const [selectedIndex, setSelectedIndex] = useState(0);
  return (
    <>
      <TextTabBarButton
        titles={tabs.map(({ title }) => translate(title))}
        selectedIndex={selectedIndex}
        onTap={setSelectedIndex}
      />
      <View style={styles.views}>
        {tabs.map(({ title, Content }, index) => (
          <KeepAliveView key={title} isShown={index === selectedIndex}>
            <Content />
          </KeepAliveView>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({ views: { flex: 1 } });

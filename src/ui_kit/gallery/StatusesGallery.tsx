/*
 * Renders a showcase of the components for feedback: status labels, notices, round buttons, flags
 * and result alerts, each group in its own `GallerySection`. What they show comes from literals in
 * the markup and from the sample `results`, which are mapped to one `AlertSystem` apiece. It keeps
 * no state, and its handlers are one shared no-op, so no tap is acted on here.
 */
import { StyleSheet, View } from "react-native";
import type { AlertRequest } from "@/core/feedback/showAlert";
import { CountryFlag } from "@/ui_kit/flags/CountryFlag";
import { RoundButton } from "../buttons/RoundButton";
import { AlertSystem } from "../messages/AlertSystem";
import { NoticeBox } from "../messages/NoticeBox";
import { StatusLabel } from "../messages/StatusLabel";
import { AppText } from "../text/AppText";
import { GallerySection } from "./GallerySection";

/**
 * Serves as `onTap` and `onClose`. As a module constant it keeps its identity across renders.
 */
const doNothing = () => undefined;
/**
 * `as const` keeps `style` as the literal "ok"; without it the type would widen to `string`. Two
 * of the results share this action.
 */
const ok = { label: "OK", style: "ok" } as const;

/**
 * One sample for each of the outcomes done, pending and refused. `testID` is also the React key
 * below, so it must be unique in this array. The refused sample has no `amount` and two actions,
 * which shows the alert without the one and with more of the other.
 */
const results: readonly AlertRequest[] = [
  {
    testID: "done",
    title: "Deposit received",
    subtitle: "You have 1 333.50 € now",
    result: { outcome: "done", amount: { caption: "To your balance", text: "49.00 €" } },
    actions: [ok],
  },
  {
    testID: "pending",
    title: "On its way",
    subtitle: "Your bank needs up to two hours. We tell you when the money is there.",
    result: { outcome: "pending", amount: { caption: "Orrin Bank", text: "150.00 €" } },
    actions: [ok],
  },
  {
    testID: "refused",
    title: "Deposit refused",
    subtitle: "Accounts that aren’t verified can deposit 150.00 € a week. Nothing was charged.",
    result: { outcome: "refused" },
    actions: [
      { label: "Verify my identity", style: "constructive" },
      { label: "Close", style: "cancel" },
    ],
  },
];

/** Components that show progress and results. */
export function StatusesGallery() {
  // A fragment adds no view, so the parent lays out the sections directly. In the flags section
  // the code is the React key: listing one twice would give duplicate keys. "NP" stands outside
  // that array because it alone gets a `size`.
  return (
    <>
      <GallerySection title="Status: an icon and a word">
        <View style={styles.padded}>
          <StatusLabel kind="running" text="Pending, open, being checked" />
          <StatusLabel kind="done" text="Paid, won, verified" />
          <StatusLabel kind="missing" text="Something is missing" />
          <StatusLabel kind="refused" text="Refused, lost" />
          <StatusLabel kind="cancelled" text="Taken back, returned" />
          <StatusLabel kind="offered" text="New, offered" />
          <StatusLabel kind="expired" text="Expired" />
          <StatusLabel kind="inTransit" text="On its way" />
          <StatusLabel kind="locked" text="Not yet" />
        </View>
      </GallerySection>
      <GallerySection title="Notices">
        <NoticeBox
          isWarning
          text="You need to verify your identity before you can withdraw."
          link={{ text: "Verify now", onTap: doNothing }}
        />
        <NoticeBox text="Notifications are off for this app. You can allow them in your phone’s settings." />
      </GallerySection>
      <GallerySection title="Round buttons">
        <View style={styles.line}>
          <RoundButton icon="refresh" text="Back" onTap={doNothing} />
          <RoundButton icon="close" text="Skip" style="grey" onTap={doNothing} />
          <RoundButton icon="check" text="Add" style="primary" onTap={doNothing} />
          <RoundButton icon="star" text="Favourite" onTap={doNothing} />
          <RoundButton
            icon="check"
            text="Not now"
            style="primary"
            isEnabled={false}
            onTap={doNothing}
          />
        </View>
      </GallerySection>
      <GallerySection title="Flags: by country, of regions, unknown">
        <View style={styles.line}>
          {["BR", "CI", "TZ", "SA", "gb-sct", "earth", "??"].map((code) => (
            <CountryFlag key={code} code={code} />
          ))}
          <CountryFlag code="NP" size={32} />
          <AppText>Nepal</AppText>
        </View>
      </GallerySection>
      <GallerySection title="Results">
        <View style={styles.results}>
          {results.map((alert) => (
            <AlertSystem key={alert.testID} alert={alert} onClose={doNothing} />
          ))}
        </View>
      </GallerySection>
    </>
  );
}

/**
 * `line` wraps, so buttons and flags that don't fit the width go on to a next row.
 */
const styles = StyleSheet.create({
  padded: { gap: 8, paddingHorizontal: 8 },
  line: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 8,
  },
  results: { alignItems: "center", gap: 16 },
});

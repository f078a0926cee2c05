/*
 * Shows a spinner with a title and text, and mounts one frame for each pending check in the
 * service's list. Each frame gets a callback that hands its check to `service.end`, and once the
 * list is empty an effect closes the page. The page keeps no state of its own: the list decides
 * both what is mounted and when to leave.
 */
import { useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { useDialogTitle } from "@/ui_kit/frames/dialogTitle";
import { Spinner } from "@/ui_kit/states/Spinner";
import { AppText } from "@/ui_kit/text/AppText";
import { LocationFrame } from "../location/components/LocationFrame";
import { GeoLocationService } from "../location/GeoLocationService";

/** Shown while the player's location is being checked. It closes by itself. */
export function GeolocationVerificationPage({ close }: PageProps<"GeolocationVerificationPage">) {
  const service = useController(GeoLocationService);
  const checks = useController(GeoLocationService, ({ checks }) => checks);
  const isDone = checks.length === 0;
  // `close` may be a new function on each render. As an effect event it needn't be a dependency,
  // so the effect runs again only when `isDone` changes.
  const end = useEffectEvent(close);
  useEffect(() => {
    // With no check pending at the first render, this closes the page right after it mounts.
    if (isDone) end();
  }, [isDone]);
  return (
    <View role="status" style={styles.column}>
      <Spinner size={24} />
      <View {...useDialogTitle()} style={styles.texts}>
        <AppText size="headline" weight={700} style={styles.text}>
          {translate("GEO_LOCATION_SERVICE.ALERT.TITLE")}
        </AppText>
        <AppText color="textSecondary" style={styles.text}>
          {translate("GEO_LOCATION_SERVICE.ALERT.TEXT")}
        </AppText>
      </View>
      {checks.map((check) => (
        <LocationFrame key={check.number} check={check} onEnd={() => service.end(check)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    alignItems: "center",
    gap: 24,
    paddingTop: 36,
    paddingBottom: 48,
    paddingHorizontal: 16,
  },
  texts: { gap: 4 },
  text: { textAlign: "center" },
});

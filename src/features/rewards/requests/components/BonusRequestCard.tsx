import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { type StatusKind, StatusLabel } from "@/ui_kit/messages/StatusLabel";
import { AttributeRow } from "@/ui_kit/rows/AttributeRow";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import type { ClientBonusRequest } from "../ClientBonusRequest";

interface Look {
  readonly kind: StatusKind;
  /** Ends a text key. */
  readonly label: string;
}

const looks: ReadonlyMap<number, Look> = new Map([
  [0, { kind: "running", label: "IN_PROC" }],
  [2, { kind: "refused", label: "CANCEL" }],
]);

const done: Look = { kind: "done", label: "DEFAULT" };

const sport = 1;

const textOf = (name: string) => translate(`BONUS_REQUEST_CARD.${name}`);

/** A bonus that the player has asked for, and what came of it. */
export const BonusRequestCard = memo(function BonusRequestCard({
  request: { state, bonusSource, created, modified },
}: {
  readonly request: ClientBonusRequest;
}) {
  const { divider: borderColor } = useAppTheme();
  const leftToRight = useLeftToRight();
  const { kind, label } = looks.get(state) ?? done;
  const write = (seconds: number | undefined) =>
    seconds === undefined ? "-" : leftToRight(formatEpochSeconds(seconds));
  return (
    <View style={[styles.card, { borderColor }]}>
      <View style={styles.head}>
        <StatusLabel kind={kind} text={textOf(`STATE.${label}`)} />
        <AppText weight={600}>
          {textOf(`BONUS_SOURCE.${bonusSource === sport ? "SPORT" : "CASINO"}`)}
        </AppText>
      </View>
      <AttributeRow label={textOf("BONUS_SOURCE.CREATE_DATE")} value={write(created)} />
      <AttributeRow label={textOf("BONUS_SOURCE.DELIVERED_DATE")} value={write(modified)} />
    </View>
  );
});

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, paddingVertical: 12, borderBottomWidth: 1 },
  head: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 16,
    minHeight: 24,
  },
});

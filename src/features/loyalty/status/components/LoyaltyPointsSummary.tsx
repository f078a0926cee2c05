/*
 * Shows three figures of points, each with a mark that explains it. The two earned ones come from
 * the loyalty info, and the spendable one from the controller. Line builds its text keys from its
 * props, so the rows share one layout, and opening an explanation is reported together with the
 * place.
 */
import { StyleSheet, View } from "react-native";
import type { Amount } from "@/core/formats/readAmount";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { InfoMark } from "@/ui_kit/rows/InfoMark";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { AmountText } from "@/ui_kit/text/AmountText";
import { AppText } from "@/ui_kit/text/AppText";
import { pointDecimals } from "../../formatPoints";
import { LoyaltyController } from "../../LoyaltyController";
import type { LoyaltyInfo } from "../../LoyaltyInfo";
import { trackLoyaltyInformationAlert } from "../loyaltyEvents";

interface Props {
  readonly info: LoyaltyInfo;
  /** Where the player came to the programme from. */
  readonly place: string;
}

const textOf = (name: string) => translate(`LOYALTY_PROGRAM.${name}`);

/** The points that the player has earned and, emphasised, those that they can spend. */
export function LoyaltyPointsSummary({ info, place }: Props) {
  // Selected from the controller and not read from `info`, so this row redraws when the player's
  // points change.
  const points = useController(LoyaltyController, (it) => it.points);
  return (
    <>
      <SectionHeader title={textOf("YOUR_POINTS")} />
      <View style={styles.lines}>
        <Line name="CURRENT" info="CURRENT_MONTH" points={info.lastEarnedPoints} place={place} />
        <Line name="ALL" info="ALL_TIME" points={info.earnedPoints} place={place} />
        <Line isTotal name="EXCHANGE" info="EXCHANGE" points={points} place={place} />
      </View>
    </>
  );
}

interface LineProps {
  readonly name: string;
  /** Part of the text keys of its explanation. */
  readonly info: string;
  readonly points: Amount;
  readonly place: string;
  /**
   * Changes the size and weight of the text only; the figure isn't a sum of the other lines.
   */
  readonly isTotal?: boolean;
}

function Line({ name, info, points, place, isTotal = false }: LineProps) {
  const label = textOf(name);
  // For "CURRENT_MONTH" the key is LOYALTY_PROGRAM.INFORMATION.CURRENT_MONTH. The translated text,
  // not the key, also goes to trackLoyaltyInformationAlert, so what is reported varies with the
  // language.
  const explanation = textOf(`INFORMATION.${info}`);
  return (
    <View style={styles.line}>
      <View style={styles.label}>
        <AppText weight={isTotal ? 600 : 400} color="textSecondary" style={styles.text}>
          {label}
        </AppText>
        <InfoMark
          about={label}
          text={explanation}
          onShown={() => trackLoyaltyInformationAlert(place, explanation)}
        />
      </View>
      <AmountText
        value={points}
        decimals={pointDecimals(points)}
        size={isTotal ? "headline" : "body"}
        weight={600}
      />
    </View>
  );
}

/**
 * `label` takes the free width and keeps the figure at the end of the line. `text` may shrink, so
 * a long label wraps instead of pushing the mark out.
 */
const styles = StyleSheet.create({
  lines: { gap: 4, paddingHorizontal: 16, paddingVertical: 8 },
  line: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 24 },
  label: { flex: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  text: { flexShrink: 1 },
});

import { StyleSheet, useWindowDimensions, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { EventModel } from "@/core/sport/EventModel";
import { useAppTheme } from "@/core/theme/useAppTheme";
import type { RaceRunnerModel } from "@/features/sport/event/RaceInfoModel";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { PriceHistory } from "./PriceHistory";
import { RunnerSilk } from "./RunnerSilk";

interface Props {
  readonly runner: EventModel;
  /** What the race's card says of it, once that is there. */
  readonly info: RaceRunnerModel | undefined;
  /** With its form, its former prices, and what it has won. */
  readonly hasDetails: boolean;
  /** Whether jockeys ride: long before a race, and in bets on people, nobody does. */
  readonly hasSilk?: boolean;
}

/** A horse, its people and how it has run. */
export function RaceRunnerRow({ runner, info, hasDetails, hasSilk = true }: Props) {
  const color = runner.isNonRunner ? "textSecondary" : "textPrimary";
  const isSmall = useWindowDimensions().width < 360;
  const lines = hasDetails || isSmall ? 2 : 1;
  const { jockeyInfo: jockey, trainerName = "" } = info ?? {};
  const allowance = hasDetails && jockey?.allowancePounds ? ` (${jockey.allowancePounds})` : "";
  return (
    <View style={styles.row}>
      <View style={[styles.number, runner.isNonRunner && styles.faded]}>
        <AppText
          aria-hidden={!info?.runnerNum}
          size="small"
          weight={600}
          color={color}
          maxFontSizeMultiplier={1.2}
        >
          {info?.runnerNum || ""}
        </AppText>
        {hasSilk && <RunnerSilk source={jockey?.coloursFilename} />}
      </View>
      <View style={styles.people}>
        <AppText
          weight={500}
          color={color}
          numberOfLines={hasDetails ? 2 : 1}
          maxFontSizeMultiplier={1.2}
        >
          {runner.name}
          {hasDetails && Boolean(info?.lastRunDays) && (
            <AppText size="caption" color="textSecondary">
              {`  ${info?.lastRunDays}`}
            </AppText>
          )}
        </AppText>
        <Person
          title={translate("GAME_VIEW.RACING.JOKEY.FIRST_LETTER")}
          name={jockey?.name ? jockey.name + allowance : ""}
          lines={lines}
        />
        <Person
          title={translate("GAME_VIEW.RACING.TRAINER.FIRST_LETTER")}
          name={trainerName}
          lines={lines}
        />
        {hasDetails && <Marks marks={info?.raceHistoryStat ?? []} />}
      </View>
      {hasDetails && (
        <View style={styles.form}>
          <PriceHistory runner={runner} endsBeforeNow />
          {info && <Form info={info} />}
        </View>
      )}
    </View>
  );
}

interface PersonProps {
  readonly title: string;
  readonly name: string;
  readonly lines: number;
}

/** Keeps its line where nobody is named: names that come later move nothing. */
const Person = ({ title, name, lines }: PersonProps) => (
  <AppText
    aria-hidden={!name}
    size="caption"
    color="textSecondary"
    numberOfLines={lines}
    maxFontSizeMultiplier={1.2}
  >
    {name ? `${title}: ${name}` : " "}
  </AppText>
);

function Marks({ marks }: { readonly marks: readonly string[] }) {
  const { surfaceVariant: backgroundColor } = useAppTheme();
  if (marks.length === 0) return null;
  return (
    <View style={styles.marks}>
      {marks.map((mark) => (
        <View key={mark} style={[styles.mark, { backgroundColor }]}>
          <AppText size="micro" weight={600} color="textSecondary">
            {mark}
          </AppText>
        </View>
      ))}
    </View>
  );
}

function Form({ info }: { readonly info: RaceRunnerModel }) {
  const { formFigures, weightStones, weightPounds, age } = info;
  const leftToRight = useLeftToRight();
  const weight = `${translate("SPORT.GAME.RACING.WEIGHT.TITLE")} ${leftToRight(`${weightStones} - ${weightPounds}`)}`;
  return (
    <>
      {formFigures !== "" && (
        <AppText size="caption" color="textSecondary">
          {`${translate("SPORT.GAME.RACING.FORM.TITLE")} `}
          <AppText size="caption">{leftToRight(formFigures)}</AppText>
        </AppText>
      )}
      {weightStones + weightPounds > 0 && (
        <AppText size="caption" color="textSecondary">
          {`${weight}, ${translate("SPORT.GAME.RACING.AGE.TITLE")} ${age}`}
        </AppText>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  number: { width: 20, alignItems: "center", gap: 4 },
  faded: { opacity: 0.5 },
  people: { flex: 1 },
  marks: { flexDirection: "row", gap: 4, marginTop: 4 },
  mark: { paddingHorizontal: 4, borderRadius: 3 },
  form: { alignItems: "flex-end", gap: 2 },
});

import type { ReactNode } from "react";
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
} from "react-native";
import { translate } from "@/core/localization/translate";
import type { EventModel } from "@/core/sport/EventModel";
import { useAppTheme } from "@/core/theme/useAppTheme";
import type { RaceRunnerModel } from "@/features/sport/event/RaceInfoModel";
import { FittingRow } from "@/ui_kit/rows/FittingRow";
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
  /** Long before a race, and in bets on people, there is no card: nobody rides. */
  readonly hasCard?: boolean;
}

/** A horse, its people and how it has run. As high without the race's card as with it: prices stand below. */
export function RaceRunnerRow({ runner, info, hasDetails, hasCard = true }: Props) {
  const color = runner.isNonRunner ? "textSecondary" : "textPrimary";
  const { jockeyInfo: jockey, trainerName = "" } = info ?? {};
  const allowance = hasDetails && jockey?.allowancePounds ? ` (${jockey.allowancePounds})` : "";
  const isSmall = useWindowDimensions().width < 360;
  const lines = isSmall && !hasDetails ? 2 : 1;
  const jockeyLine = (
    <Caption lines={lines}>
      {jockey?.name &&
        `${translate("GAME_VIEW.RACING.JOKEY.FIRST_LETTER")}: ${jockey.name}${allowance}`}
    </Caption>
  );
  const trainerLine = (
    <Caption lines={lines}>
      {trainerName && `${translate("GAME_VIEW.RACING.TRAINER.FIRST_LETTER")}: ${trainerName}`}
    </Caption>
  );
  return (
    <View style={styles.row}>
      {hasCard && (
        <View style={[styles.number, runner.isNonRunner && styles.faded]}>
          <AppText
            aria-hidden={!info?.runnerNum}
            size="small"
            weight={600}
            color={color}
            maxFontSizeMultiplier={1.2}
          >
            {info?.runnerNum || noBreakSpace}
          </AppText>
          <RunnerSilk source={jockey?.coloursFilename} />
        </View>
      )}
      <View style={styles.words}>
        <View style={styles.line}>
          <AppText
            weight={500}
            color={color}
            numberOfLines={hasDetails ? 2 : 1}
            maxFontSizeMultiplier={1.2}
            style={styles.name}
          >
            {runner.name}
          </AppText>
          {hasDetails && hasCard && <Caption style={styles.days}>{info?.lastRunDays}</Caption>}
        </View>
        {hasDetails ? (
          <>
            <Line start={jockeyLine} end={<PriceHistory runner={runner} endsBeforeNow />} />
            {hasCard && (
              <>
                <Line start={trainerLine} end={<Form figures={info?.formFigures} />} />
                <Line
                  start={<Marks marks={info?.raceHistoryStat ?? []} />}
                  end={<Weight info={info} />}
                />
              </>
            )}
          </>
        ) : (
          <>
            {jockeyLine}
            {trainerLine}
          </>
        )}
      </View>
    </View>
  );
}

interface CaptionProps {
  readonly children?: ReactNode;
  readonly lines?: number;
  readonly style?: StyleProp<TextStyle>;
}

/** In a browser, an ordinary blank has no height of its own. */
const noBreakSpace = "\u00a0";

/** Keeps its line while there is nothing to say: what comes later moves nothing. */
const Caption = ({ children, lines = 1, style }: CaptionProps) => (
  <AppText
    aria-hidden={!children}
    size="caption"
    color="textSecondary"
    numberOfLines={lines}
    maxFontSizeMultiplier={1.2}
    style={style}
  >
    {children || noBreakSpace}
  </AppText>
);

/** What stands at its end has all the room that it needs. */
const Line = ({ start, end }: { readonly start: ReactNode; readonly end: ReactNode }) => (
  <View style={styles.line}>
    <View style={styles.start}>{start}</View>
    {end}
  </View>
);

function Form({ figures }: { readonly figures: string | undefined }) {
  const leftToRight = useLeftToRight();
  if (!figures) return null;
  return (
    <Caption>
      {`${translate("SPORT.GAME.RACING.FORM.TITLE")} `}
      <AppText size="caption">{leftToRight(figures)}</AppText>
    </Caption>
  );
}

/** Keeps its line, too: marks beside it don't grow with the letters. */
function Weight({ info }: { readonly info: RaceRunnerModel | undefined }) {
  const { weightStones = 0, weightPounds = 0, age = 0 } = info ?? {};
  const leftToRight = useLeftToRight();
  if (weightStones + weightPounds === 0) return <Caption />;
  const weight = leftToRight(`${weightStones} - ${weightPounds}`);
  return (
    <Caption>
      {`${translate("SPORT.GAME.RACING.WEIGHT.TITLE")} ${weight}, ${translate("SPORT.GAME.RACING.AGE.TITLE")} ${age}`}
    </Caption>
  );
}

const markHeight = 16;

function Marks({ marks }: { readonly marks: readonly string[] }) {
  const { surfaceVariant: backgroundColor } = useAppTheme();
  return (
    <FittingRow height={markHeight}>
      {marks.map((mark) => (
        <View key={mark} style={[styles.mark, { backgroundColor }]}>
          <AppText size="micro" weight={600} color="textSecondary" allowFontScaling={false}>
            {mark}
          </AppText>
        </View>
      ))}
    </FittingRow>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  number: { width: 20, alignItems: "center", gap: 4 },
  faded: { opacity: 0.5 },
  words: { flex: 1 },
  line: { flexDirection: "row", gap: 8 },
  name: { flexShrink: 1 },
  // Four figures: the name has its lines before they come.
  days: { width: 36, lineHeight: 20 },
  start: { flex: 1 },
  mark: { height: markHeight, paddingHorizontal: 4, borderRadius: 3 },
});

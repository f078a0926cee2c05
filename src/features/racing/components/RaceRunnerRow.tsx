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
  /** The runner's entry on the race card; `undefined` until loaded. */
  readonly info: RaceRunnerModel | undefined;
  /** Shows form, former prices and past successes, too. */
  readonly hasDetails: boolean;
  /** False for races far ahead and specials, which have no race card. */
  readonly hasCard?: boolean;
}

/**
 * A horse with its jockey, trainer and form. It has the same height before the race card has loaded, so
 * that prices don't move.
 */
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
            {info?.runnerNum || nonBreakingSpace}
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

/** Browsers give a normal space no height. */
const nonBreakingSpace = "\u00a0";

/** Keeps its line height while empty, so that texts which load later move nothing. */
const Caption = ({ children, lines = 1, style }: CaptionProps) => (
  <AppText
    aria-hidden={!children}
    size="caption"
    color="textSecondary"
    numberOfLines={lines}
    maxFontSizeMultiplier={1.2}
    style={style}
  >
    {children || nonBreakingSpace}
  </AppText>
);

/** `end` gets all the width that it needs, `start` the rest. */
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

/** Keeps its line height while empty: the marks beside it don't grow with the font size. */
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
  // Space for the days since the horse's last race, up to four digits: otherwise the name would wrap
  // differently once they have loaded.
  days: { width: 36, lineHeight: 20 },
  start: { flex: 1 },
  mark: { height: markHeight, paddingHorizontal: 4, borderRadius: 3 },
});

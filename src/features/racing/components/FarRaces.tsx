/*
 * Shows one row per race, in the order in which `races` come. Id and start time are taken from the
 * race itself, but the name is looked up by id in `list`, which each row listens to. A tap hands
 * the id to the parent, which decides where to go.
 */
import { StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import type { ListedGame } from "@/core/sport/compareGames";
import type { GameListSubscription } from "@/core/sport/GameListSubscription";
import { useNotifier } from "@/core/state/useNotifier";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  /**
   * Has to be the subscription that holds `races`, or the rows find no names.
   */
  readonly list: GameListSubscription;
  readonly races: readonly ListedGame[];
  readonly onTap: (raceId: number) => void;
}

/** Races that aren't today, with name and date. */
export const FarRaces = ({ races, ...rest }: Props) =>
  races.map((race) => <FarRace key={race.id} race={race} {...rest} />);

interface RaceProps extends Pick<Props, "list" | "onTap"> {
  readonly race: ListedGame;
}

function FarRace({ list, race: { id, startTs }, onTap }: RaceProps) {
  // A race that has left the list gives `undefined`: the row then has no name, but still its time
  // and date.
  const name = useNotifier(list, () => list.find(id)?.fields.team1Name);
  return (
    <CustomTapArea highlight="surface" onTap={() => onTap(id)} style={styles.race}>
      <AppText numberOfLines={2} style={styles.name}>
        {name}
      </AppText>
      <View style={styles.start}>
        <AppText size="caption" weight={500}>
          {formatEpochSeconds(startTs, "time")}
        </AppText>
        <AppText size="caption" color="textSecondary">
          {formatEpochSeconds(startTs, "dayMonthFullText")}
        </AppText>
      </View>
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  race: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingStart: 44,
    paddingEnd: 16,
  },
  name: { flex: 1 },
  start: { alignItems: "flex-end" },
});

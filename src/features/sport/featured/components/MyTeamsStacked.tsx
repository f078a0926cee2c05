/*
 * Lays out a row of overlapping discs whose size follows from the measured width. Players see
 * their teams, then free places and a plus; guests see blurred sample teams and a plus. Taps on a
 * team and on the plus go to the parent, while a tap on the samples asks for a login right here.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { translate } from "@/core/localization/translate";
import { requireLogin } from "@/core/navigation/requireLogin";
import type { FavoriteTeamModel } from "@/core/sport/FavoriteTeamModel";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { maxTeams } from "@/features/stars/teams/FavoriteTeamsController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { TeamLogo } from "../../components/TeamLogo";

interface Props {
  /** `undefined` for guests. */
  readonly teams?: readonly FavoriteTeamModel[];
  readonly onTeamTap: (team: FavoriteTeamModel) => void;
  /**
   * Called for guests, too, so the caller has to ask for the login itself.
   */
  readonly onAdd: () => void;
}

/** Guests see these teams as an example. */
const sampleTeamIds = [387, 396, 454, 497, 764, 765, 766];

/**
 * How much of each disc is visible, as a share of its width: the next disc overlaps the rest. Ten discs
 * fill the row.
 */
const step = 0.85;
/**
 * The last disc is covered by none and counts in full, the others count 0.85 each. With ten teams
 * that is 1 + 9 × 0.85 = 8.65 disc widths.
 */
const discsInRow = 1 + (maxTeams - 1) * step;

/** Teams as overlapping discs, filled up to ten with empty places. */
export function MyTeamsStacked({ teams, onTeamTap, onAdd }: Props) {
  // Stays 0 until the first layout, so the discs have no size in the first render.
  const [width, setWidth] = useState(0);
  // A row 346 wide gives discs of 346 / 8.65 = 40. The row's aspect ratio uses the same number, so
  // its height equals one disc.
  const size = width / discsInRow;
  const shown = teams?.slice(0, maxTeams) ?? [];
  // One place is kept for the plus. Three teams leave 10 - 1 - 3 = 6 free places, and with the
  // plus the row has ten discs again. Nine teams leave 0, and with ten the plus goes away as well.
  // Guests get no free places, just the samples and the plus.
  const free = teams ? Math.max(0, maxTeams - 1 - shown.length) : 0;
  // The negative margin pulls the next disc over this one: at a size of 40 by 6, which leaves 34
  // visible. The plus comes last and goes without it.
  const overlap = { marginEnd: -size * (1 - step) };
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.row, styles.whole]}
    >
      {shown.map((team) => (
        <CustomTapArea
          key={team.id}
          label={team.name}
          onTap={() => onTeamTap(team)}
          style={overlap}
        >
          <Disc size={size}>
            <TeamLogo teamId={team.id} size={size * 0.65} />
          </Disc>
        </CustomTapArea>
      ))}
      {!teams && (
        <CustomTapArea
          label={translate("MY_TEAMS.APP_BAR.TITLE")}
          onTap={() => requireLogin(() => {}, "my_teams")}
          style={styles.row}
        >
          {sampleTeamIds.map((id) => (
            <View key={id} style={overlap}>
              <Disc size={size}>
                <View testID="MyTeamsStacked_ClipOval_Blur" style={styles.sample}>
                  <TeamLogo teamId={id} size={size * 0.65} isBlurred />
                </View>
              </Disc>
            </View>
          ))}
        </CustomTapArea>
      )}
      {shown.length < maxTeams && (
        <CustomTapArea
          label={translate("MY_TEAMS.ADD")}
          onTap={onAdd}
          testID="MyTeamsStacked_AppIcons.add"
          style={styles.row}
        >
          {Array.from({ length: free }, (_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: free places have no other name.
            <View key={index} style={overlap} testID="MyTeamsStacked_AppIcons.football_league">
              <Disc size={size}>
                <BareCrest />
              </Disc>
            </View>
          ))}
          <Disc size={size}>
            <AppIcon name="plus" size={20} />
          </Disc>
        </CustomTapArea>
      )}
    </View>
  );
}

/** An empty place for a team. */
function BareCrest() {
  const { mutedBorder } = useAppTheme();
  return (
    <Svg aria-hidden width={20} height={20} viewBox="0 0 24 24">
      <Path
        d="M12 2.5 20 5.3V12c0 4.6-3 7.6-8 9.6-5-2-8-5-8-9.6V5.3z"
        fill="none"
        stroke={mutedBorder}
        strokeWidth={1.75}
      />
    </Svg>
  );
}

interface DiscProps {
  readonly size: number;
  readonly children: ReactNode;
}

/**
 * The border has the page's color, so overlapping discs look separated by a thin gap. The radius
 * is half the size, which keeps the disc round at whatever width was measured.
 */
function Disc({ size, children }: DiscProps) {
  const { myTeamsPlaceholderFill: backgroundColor, pageBackground: borderColor } = useAppTheme();
  return (
    <View
      style={[
        styles.disc,
        { width: size, height: size, borderRadius: size / 2, backgroundColor, borderColor },
      ]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row" },
  // Keeps the row's height until its width has been measured, so that nothing below moves.
  whole: { aspectRatio: discsInRow },
  disc: { alignItems: "center", justifyContent: "center", borderWidth: 1 },
  sample: { opacity: 0.3 },
});

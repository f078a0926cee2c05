/*
 * Draws the followed teams as rows that open and close, from a row state of its own that outlives
 * the teams prop. A new teams array is merged into the rows during rendering. A tap works the
 * other way round: the row closes first, and the parent hears of it only after the animation's
 * time.
 */
import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { after } from "@/core/time/timers";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { changeTime } from "@/ui_kit/motion/curves";

interface Team {
  readonly id: number;
}

interface Props<T> {
  readonly teams: readonly T[];
  readonly renderTeam: (team: T) => ReactNode;
  /** Called when the player has removed a team and its row has collapsed. */
  readonly onRemoved: (team: T) => void;
}

interface Row<T> {
  readonly team: T;
  readonly isShown: boolean;
  readonly isNew: boolean;
}

/**
 * The teams that a player follows. A row expands when its team is added, and collapses when it's
 * removed.
 */
export function MyTeamsList<T extends Team>({ teams, renderTeam, onRemoved }: Props<T>) {
  const { divider: borderColor } = useAppTheme();
  const [given, setGiven] = useState(teams);
  const [rows, setRows] = useState<readonly Row<T>[]>(() =>
    teams.map((team) => ({ team, isShown: true, isNew: false })),
  );
  // Compared by reference, so a parent has to pass a new array for a change to be seen.
  if (given !== teams) {
    setGiven(teams);
    setRows(followTeams(rows, teams));
  }

  const remove = (team: T) => {
    setRows(rows.map((row) => (row.team === team ? { ...row, isShown: false } : row)));
    after(changeTime, () => onRemoved(team));
  };

  // Collapsed rows are passed over, so the top border moves to the first row that is still
  // visible.
  const first = rows.find(({ isShown }) => isShown);
  return rows.map((row) => (
    <OpeningRow key={row.team.id} isOpen={row.isShown} isNew={row.isNew}>
      <View style={[styles.row, row === first && styles.first, { borderColor }]}>
        <CustomTapArea onTap={() => remove(row.team)} testID="MyTeamsListView_AppIcons.cancel_v2">
          {renderTeam(row.team)}
        </CustomTapArea>
      </View>
    </OpeningRow>
  ));
}

/** Rows of removed teams stay in the list, collapsed, in case the team is added again. */
function followTeams<T extends Team>(
  rows: readonly Row<T>[],
  teams: readonly T[],
): readonly Row<T>[] {
  // Known rows keep their order even if teams comes in another one; only their data and visibility
  // are updated.
  const next = rows.map((row) => {
    const team = teams.find(({ id }) => id === row.team.id);
    return { ...row, team: team ?? row.team, isShown: team !== undefined };
  });
  // Goes through teams in order, so the team before a new one already has a row. With rows Ada, Cy
  // and teams Ada, Bo, Cy, Bo's predecessor is at 0 and Bo goes in at 1. A new first team has no
  // predecessor: findIndex gives -1, and it goes in at 0.
  for (const [index, team] of teams.entries()) {
    if (next.some((row) => row.team.id === team.id)) continue;
    const before = next.findIndex((row) => row.team.id === teams[index - 1]?.id);
    next.splice(before + 1, 0, { team, isShown: true, isNew: true });
  }
  return next;
}

interface OpeningRowProps {
  readonly isOpen: boolean;
  readonly isNew: boolean;
  readonly children: ReactNode;
}

/**
 * A new row is first rendered closed and opened by the effect, so that there is a change to
 * animate. Rows from the first render start open. As isNew only sets the initial state, it has no
 * effect later on.
 */
function OpeningRow({ isOpen, isNew, children }: OpeningRowProps) {
  const [hasOpened, setOpened] = useState(!isNew);
  useEffect(() => setOpened(true), []);
  return <ExpandCollapse isOpen={isOpen && hasOpened}>{children}</ExpandCollapse>;
}

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1 },
  first: { borderTopWidth: 1 },
});

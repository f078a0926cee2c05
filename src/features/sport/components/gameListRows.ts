import type { GameModel } from "../data/GameModel";
import type { CompetitionModel, RegionModel } from "../data/treeModels";

interface CompetitionListRow {
  readonly type: "competition";
  readonly key: string;
  readonly competition: CompetitionModel;
  readonly region: RegionModel;
  readonly gamesCount: number;
}

export type GameListRow =
  CompetitionListRow | { readonly type: "game"; readonly key: string; readonly game: GameModel };

/** The rows of a list: each competition's name over its games. Games come in the list's order. */
export function toGameListRows(games: readonly GameModel[]): readonly GameListRow[] {
  const byCompetition = new Map<number, GameModel[]>();
  for (const game of games) {
    const { id } = game.fields.competition;
    const known = byCompetition.get(id);
    if (known) known.push(game);
    else byCompetition.set(id, [game]);
  }
  return [...byCompetition].flatMap(([id, group]): GameListRow[] => {
    const { competition, region } = (group[0] as GameModel).fields;
    return [
      { type: "competition", key: `c${id}`, competition, region, gamesCount: group.length },
      ...group.map((game) => ({ type: "game" as const, key: `g${game.id}`, game })),
    ];
  });
}

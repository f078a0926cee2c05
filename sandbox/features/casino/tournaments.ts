/*
 * Runs the tournaments: gives each plan an id, derives its stage from the world's clock, and
 * registers the commands to list, join and rank as well as the routes for games and pictures. The
 * only state that changes is `joined`, which holds the time at which each player entered. Points
 * are not stored, but summed from the player's movements at each request. Rankings mix made-up
 * rivals with the player who asks.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Catalog } from "../../casino/Catalog";
import { catalogRoot, pageOf } from "../../casino/catalogPages";
import { drawGame } from "../../casino/drawings";
import { lazy } from "../../lazy";
import type { Player } from "../../Player";
import { partnerId } from "../../partnerId";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { convert } from "../currencies";
import { playerOf } from "../players";
import { stages, type TournamentPlan, tournamentPlans } from "./tournamentPlans";

const alreadyJoined = 1013;

const firstId = 71;
const rivals = 40;
const gamesOfEach = 60;

type Tournament = TournamentPlan & { readonly id: number };

const typeOf = ({ fee }: Tournament) => (fee ? 2 : 1);
const productOf = ({ isSport }: Tournament) => (isSport ? 2 : 1);

/** Tournaments in every stage. One costs money, one refuses everybody. */
export function casinoTournaments(world: World, catalog: () => Catalog) {
  const all: readonly Tournament[] = tournamentPlans.map((plan, index) => ({
    ...plan,
    id: firstId + index,
  }));
  /** When each player joined, in seconds. */
  const joined = new Map(all.map(({ id }) => [id, new Map<Player | undefined, number>()]));
  // Each tournament has its map from the start. That matters when joining, because an entry
  // written to the fallback map would be lost.
  const joinedBy = ({ id }: Tournament) => joined.get(id) ?? new Map<Player | undefined, number>();
  // Read once, so that the dates stay fixed while the clock moves on.
  const begin = world.clock.seconds;
  const daysSince = () => (world.clock.seconds - begin) / 86_400;
  /** The current stage: tournaments start and end while the world runs. */
  const stageOf = ({ stage, days }: Tournament) => {
    if (stage === "canceled" || !days) return stage;
    // Registration dates play no part in the stage. With days of -1, 3, 3 and 3.1, the tournament
    // is in the future on day 2, running from day 3 and finished from day 3.1.
    const [, , start, end] = days;
    if (end <= daysSince()) return "finished";
    return start <= daysSince() ? "running" : "future";
  };
  // Registration can outlast the start: with days of -4, 2.13, -1 and 7, a running tournament can
  // still be joined until day 2.13.
  const isOpen = (tournament: Tournament) =>
    ["running", "future"].includes(stageOf(tournament)) &&
    (tournament.days?.[1] ?? Number.POSITIVE_INFINITY) > daysSince();
  const random = world.random("tournaments");
  // All tournaments share these rivals. Their amounts lie between 10 and 1300 in steps of 0.5, and
  // the masked ids follow from the index: the second rival is 47****63.
  const others = lazy(() =>
    Array.from({ length: rivals }, (_, index) => ({
      PlayerId: index + 1,
      ExternalIdMasked: `${10 + ((index * 37) % 90)}****${10 + ((index * 53) % 90)}`,
      Amount: Math.round(random.between(20, 2600)) / 2,
    })),
  );

  // The id has to be a number, as the strict comparison does not find the text "71".
  const find = (id: unknown): Tournament => {
    const found = all.find((tournament) => tournament.id === id);
    if (!found) throw new Refusal(codes.badRequest);
    return found;
  };

  const describe = (tournament: Tournament): JsonObject => {
    // Turns days into dates without milliseconds and time zone. If the plan has no days, all four
    // are undefined and are sent as null.
    const [registration, registrationEnd, start, end] = (tournament.days ?? []).map((days) =>
      new Date((begin + days * 86_400) * 1000).toISOString().slice(0, 19),
    );
    return {
      Id: tournament.id,
      PartnerId: partnerId,
      Name: tournament.name,
      Description: tournament.text,
      TypeId: typeOf(tournament),
      CurrencyId: tournament.currency ?? "EUR",
      RegistrationStartDate: registration ?? null,
      RegistrationEndDate: registrationEnd ?? null,
      StartDate: start ?? null,
      EndDate: end ?? null,
      Stage: stages[stageOf(tournament)],
      MinStartingNumberOfPlayers: 2,
      MinRounds: tournament.isSport ? 0 : 50,
      MaxRounds: null,
      MinDud: 0.2,
      MaxDud: 50,
      JoinedPlayersCount: rivals + joinedBy(tournament).size,
      RegistrationAmount: tournament.fee ?? 0,
      PrizeFund: tournament.prizeFund,
    };
  };

  world.command("get_tournament_list", (params, { player }) => {
    const { product_type_id: product, type_id: type, stage_list: wanted } = params;
    const found = all.filter((tournament) => {
      // Without dates, the registration counts as started on day 0.
      const { days = [0] } = tournament;
      const stage = stages[stageOf(tournament)];
      // A missing or empty list asks for all stages.
      const isWanted = !Array.isArray(wanted) || !wanted.length || wanted.includes(stage);
      // A missing type is replaced by the tournament's own and so always matches, whereas the
      // product has to be given.
      return (
        isWanted &&
        product === productOf(tournament) &&
        (type ?? typeOf(tournament)) === typeOf(tournament) &&
        (params.registration_started !== true || days[0] <= daysSince())
      );
    });
    return {
      result: found.map((tournament) => {
        const { id, hasPicture = true } = tournament;
        // The player can be undefined here, which is why the maps allow such a key. Nobody joins
        // under it, so the result is false.
        const isParticipated = joinedBy(tournament).has(player);
        return {
          ...describe(tournament),
          IsJoinable: isOpen(tournament) && !isParticipated,
          IsParticipated: isParticipated,
          DetailsBannerImages: hasPicture
            ? [{ LangId: "en", Images: [{ ImagePath: `pictures/tournaments/${id}` }] }]
            : [],
        };
      }),
    };
  });

  world.command("get_tournament", ({ tournament_id }) => ({
    result: {
      ...describe(find(tournament_id)),
      PrizeStructure: [50, 25, 12.5, 7.5, 5].map((percent, index) => ({
        PlaceNumber: index + 1,
        PrizePercent: percent,
      })),
    },
  }));

  world.command("join_to_tournament", ({ tournament_id }, connection) => {
    const player = playerOf(connection);
    const tournament = find(tournament_id);
    // Comes before the check for open registration, so that a player who has joined gets this code
    // even after the registration has closed.
    if (joinedBy(tournament).has(player)) throw new Refusal(alreadyJoined);
    if (!isOpen(tournament) || tournament.isFull) throw new Refusal(codes.serviceUnavailable);
    const { id, fee, currency = "EUR" } = tournament;
    if (fee) {
      const price = convert(fee, currency, String(player.profile.fields.currency));
      // Negative, because the player pays. The text starts with neither `bet ` nor `game `, so the
      // fee brings no points in any tournament.
      player.book(-Math.round(price * 100) / 100, `tournament ${id}`);
    }
    // Comes after the booking, so that a player whose payment throws is not entered.
    joinedBy(tournament).set(player, world.clock.seconds);
    return { result: {} };
  });

  /** A player's points: the stakes since they joined. */
  const pointsOf = ({ movements }: Player, { isSport }: Tournament, since: number) =>
    movements
      .filter(({ what, time }) => what.startsWith(isSport ? "bet " : "game ") && time >= since)
      .reduce((sum, { amount }) => sum + Math.max(0, -amount), 0);

  world.command("get_tournament_stats", ({ tournament_id }, { player }) => {
    const tournament = find(tournament_id);
    const since = joinedBy(tournament).get(player);
    const id = Number(player?.profile.id);
    // The time is compared with undefined because 0 would be a valid second to join.
    const own =
      player && since !== undefined
        ? [{ PlayerId: id, ExternalIdMasked: "", Amount: pointsOf(player, tournament, since) }]
        : [];
    // Before the start there are no rivals, so a player who has joined stands alone. Sorting works
    // on a new array and leaves the shared list of rivals in its order.
    const players = [...(stageOf(tournament) === "future" ? [] : others()), ...own]
      .sort((a, b) => b.Amount - a.Amount)
      .map((one, index) => ({ ...one, Place: index + 1 }));
    // Without a player the id is NaN, which equals nothing, so the result is null.
    const current = players.find(({ PlayerId }) => PlayerId === id) ?? null;
    return {
      result: [
        {
          Id: tournament.id,
          JoinedPlayersCount: players.length,
          PrizeFund: tournament.prizeFund,
          TopPlayerList: { TopPlayerList: players, CurrentPlayer: current },
        },
      ],
    };
  });

  const root = `${catalogRoot}/tournaments`;
  // Every id asked for counts as available. Empty parts are removed first, as they would otherwise
  // become 0.
  world.route("GET", `${root}/available`, ({ query }) =>
    (query.get("ids") ?? "").split(",").filter(Boolean).map(Number),
  );
  world.route("GET", `${root}/:id/games/pages/:page`, ({ segments }) => {
    // Each tournament has its own block of 60 catalog ids: 71 gets 1001 to 1060, 72 gets 1061 to
    // 1120.
    const first = 1001 + (Number(segments.id) - firstId) * gamesOfEach;
    const ids = Array.from({ length: gamesOfEach }, (_, index) => first + index);
    // An id without a game becomes an empty object, so the page keeps its length.
    return pageOf(ids, segments.page, (id) => catalog().find(id)?.item ?? {});
  });
  world.route("GET", "/pictures/tournaments/:number", ({ segments }) =>
    drawGame(Number(segments.number) + 30),
  );
}

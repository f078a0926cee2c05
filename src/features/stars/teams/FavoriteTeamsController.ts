import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { JsonObject } from "@/core/backend/protocol";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { type FavoriteTeamModel, readFavoriteTeams } from "@/core/sport/FavoriteTeamModel";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { buildDeleteTeamsRequest, buildSaveTeamsRequest, loadTeamsRequest } from "./teamRequests";

type Teams = readonly FavoriteTeamModel[];

interface StoredTeams {
  readonly teams: Teams;
  /** The backend's id for the stored teams; empty if none are stored. */
  readonly documentId: string;
}

const unknown: StoredTeams = { teams: [], documentId: "" };

export const maxTeams = 10;

/** The teams that the player follows: as stored, and as the player is editing them. */
export class FavoriteTeamsController extends ChangeNotifier {
  isSaving = false;
  private readonly stored: BackendResource<StoredTeams>;
  /** The player's unsaved changes, if there are any. */
  private edits?: Teams;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.stored = new BackendResource(
      backend,
      loadTeamsRequest,
      ({ data }) => readStored(data),
      unknown,
    );
    this.include(this.stored);
  }

  start() {
    this.own(this.session.follow({ onProfile: this.load, onLogout: () => this.forget() }));
  }

  /** The status of the stored teams. */
  get status(): LoadStatus {
    return this.stored.status;
  }

  /** Whether the stored teams have loaded. Before that, saving would overwrite them. */
  get isKnown(): boolean {
    return this.stored.value !== unknown;
  }

  get savedTeams(): Teams {
    return this.stored.value.teams;
  }

  get editedTeams(): Teams {
    return this.edits ?? this.savedTeams;
  }

  get isChanged(): boolean {
    return idsOf(this.editedTeams) !== idsOf(this.savedTeams);
  }

  readonly load = () => this.stored.load();

  /** Adds a team, unless there are ten already, or removes it. */
  readonly toggleTeam = (team: FavoriteTeamModel) => {
    if (!this.isKnown) return;
    const others = this.editedTeams.filter(({ id }) => id !== team.id);
    if (others.length < this.editedTeams.length) this.edit(others);
    else if (others.length < maxTeams) this.edit([...others, team]);
  };

  /**
   * Safe to call twice: a second tap on a row that is closing, or one after the logout, does nothing.
   */
  readonly removeTeam = ({ id }: FavoriteTeamModel) => {
    const chosen = this.editedTeams.find((team) => team.id === id);
    if (chosen) this.toggleTeam(chosen);
  };

  readonly reset = () => this.edit();

  readonly save = () => {
    if (!this.isKnown || this.isSaving || !this.isChanged) return;
    const { documentId } = this.stored.value;
    const sent = this.editedTeams;
    const isDeletion = sent.length === 0 && documentId !== "";
    const request = isDeletion ? buildDeleteTeamsRequest(documentId) : buildSaveTeamsRequest(sent);
    this.isSaving = true;
    this.notify();
    const dispose = this.backend.request(request, (outcome) => {
      this.isSaving = false;
      if (outcome.status !== "answered") return this.undo(outcome);
      this.stored.replace({ teams: sent, documentId: isDeletion ? "" : documentId });
      // Keeps changes that the player has made during the save.
      this.edit(this.edits);
      // A load in flight may return the teams from before the save.
      if (this.status === "loading") this.load();
    });
    this.own(dispose, "save");
  };

  private undo(outcome: RequestOutcome) {
    const isLost = outcome.status === "lost";
    this.edit();
    // Without an answer, the backend may have saved them all the same.
    if (isLost) this.load();
    showAlert(translate(`FAVORITE_TEAM.ERROR.${isLost ? "UNKNOWN" : "TITLE"}`), {
      subtitle: isLost ? translate("FAVORITE_TEAM.ERROR.NO_ANSWER") : outcome.answer.errorText,
      style: "destructive",
      isError: true,
      primaryAction: { label: translate("FAVORITE_TEAM.ERROR.CONFIRM"), style: "ok" },
    });
  }

  private forget() {
    this.disposeOwned("save");
    this.isSaving = false;
    this.edits = undefined;
    this.stored.clear();
  }

  private edit(teams?: Teams) {
    // During a save, `savedTeams` still has the old teams: a return to those is a change, too.
    const isSaved = !this.isSaving && teams && idsOf(teams) === idsOf(this.savedTeams);
    this.edits = isSaved ? undefined : teams;
    this.notify();
  }
}

function readStored({ details }: JsonObject): StoredTeams {
  const data = isJsonObject(details) && isJsonObject(details.data) ? details.data : {};
  const { _id, configs } = isJsonObject(data.sportFavoriteTeams) ? data.sportFavoriteTeams : {};
  return {
    teams: readFavoriteTeams(isJsonObject(configs) ? Object.values(configs) : []),
    documentId: typeof _id === "string" ? _id : "",
  };
}

/** Sorted, since the backend doesn't keep the order. */
const idsOf = (teams: Teams) =>
  teams
    .map(({ id }) => id)
    .sort((a, b) => a - b)
    .join();

import type { Outcome } from "@/core/backend/askOver";
import type { Backend } from "@/core/backend/Backend";
import { isMap } from "@/core/backend/isMap";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { JsonMap } from "@/core/backend/protocol";
import { TreeSubscription } from "@/core/backend/TreeSubscription";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { type FavoriteTeamModel, readFavoriteTeams } from "./FavoriteTeamModel";
import { buildDeleteTeamsRequest, buildSaveTeamsRequest, loadTeamsRequest } from "./teamRequests";

type Teams = readonly FavoriteTeamModel[];

export const mostTeams = 10;

/** The teams that the player follows: as they are stored, and as the player is choosing them. */
export class FavoriteTeamsController extends ChangeNotifier {
  savedTeams: Teams = [];
  editedTeams: Teams = [];
  isSaving = false;
  /** Until they are, nothing may be saved over them. */
  isKnown = false;

  private userId = "";
  /** Of the stored document, where there is one. */
  private documentId = "";
  private readonly stored: TreeSubscription;

  constructor(private readonly backend: Backend) {
    super();
    this.stored = new TreeSubscription(backend, { replaceAll() {}, applyUpdate() {} });
    this.own(() => this.stored.dispose());
  }

  start() {
    this.own(this.stored.addListener(() => this.notify()));
  }

  /** Of the stored teams. */
  get status(): LoadStatus {
    return this.stored.status;
  }

  get isChanged(): boolean {
    return idsOf(this.editedTeams) !== idsOf(this.savedTeams);
  }

  /** The teams are one player's: they come with the login and go with it. */
  followPlayer(userId: string) {
    if (userId === this.userId) return;
    this.userId = userId;
    this.own(() => {}, "save");
    this.isSaving = false;
    this.isKnown = false;
    this.documentId = "";
    this.savedTeams = [];
    this.editedTeams = [];
    this.stored.close();
    if (userId) this.load();
    this.notify();
  }

  readonly load = () => {
    this.stored.open({
      question: () => loadTeamsRequest,
      request: (answer) => {
        this.takeStored(answer);
        return undefined;
      },
    });
  };

  /** Takes a team in, unless there are ten, or out. */
  readonly toggleTeam = (team: FavoriteTeamModel) => {
    const others = this.editedTeams.filter(({ id }) => id !== team.id);
    if (others.length < this.editedTeams.length) this.editedTeams = others;
    else if (others.length < mostTeams) this.editedTeams = [...others, team];
    this.notify();
  };

  /** A second tap on a row that is closing, or one after the logout, changes nothing more. */
  readonly removeTeam = ({ id }: FavoriteTeamModel) => {
    const chosen = this.editedTeams.find((team) => team.id === id);
    if (chosen) this.toggleTeam(chosen);
  };

  readonly reset = () => {
    this.editedTeams = this.savedTeams;
    this.notify();
  };

  readonly save = () => {
    if (!this.isKnown || this.isSaving || !this.isChanged) return;
    const sent = this.editedTeams;
    const isDeletion = sent.length === 0 && this.documentId !== "";
    const request = isDeletion
      ? buildDeleteTeamsRequest(this.documentId)
      : buildSaveTeamsRequest(sent);
    this.isSaving = true;
    this.notify();
    const end = this.backend.ask(request, (outcome) => {
      this.isSaving = false;
      if (outcome.status !== "answered") this.undo(outcome);
      else {
        this.savedTeams = sent;
        if (isDeletion) this.documentId = "";
        // What is on its way may be from before.
        if (this.status === "loading") this.stored.refresh();
      }
      this.notify();
    });
    this.own(end, "save");
  };

  /** What the player has changed meanwhile stays. */
  private takeStored({ details }: JsonMap) {
    const data = isMap(details) && isMap(details.data) ? details.data : {};
    const { _id, configs } = isMap(data.sportFavoriteTeams) ? data.sportFavoriteTeams : {};
    const isChanged = this.isKnown && this.isChanged;
    this.documentId = typeof _id === "string" ? _id : "";
    this.savedTeams = readFavoriteTeams(isMap(configs) ? Object.values(configs) : []);
    if (!isChanged) this.editedTeams = this.savedTeams;
    this.isKnown = true;
  }

  private undo(outcome: Outcome) {
    const isLost = outcome.status === "lost";
    this.editedTeams = this.savedTeams;
    // It may have been carried out all the same.
    if (isLost) this.stored.refresh();
    showAlert(translate(`FAVORITE_TEAM.ERROR.${isLost ? "UNKNOWN" : "TITLE"}`), {
      subtitle: isLost ? translate("FAVORITE_TEAM.ERROR.NO_ANSWER") : outcome.answer.errorText,
      style: "destructive",
      isError: true,
      primaryAction: { label: translate("FAVORITE_TEAM.ERROR.CONFIRM"), style: "ok" },
    });
  }
}

/** The store keeps no order. */
const idsOf = (teams: Teams) =>
  teams
    .map(({ id }) => id)
    .sort((a, b) => a - b)
    .join();

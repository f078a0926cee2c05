import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { showFailure } from "@/core/feedback/showRefusal";
import { showToast } from "@/core/feedback/showToast";
import {
  buildGetConfirmationTypesRequest,
  readConfirmationTypes,
} from "@/core/session/fetchConfirmationTypes";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import type { UserSessionController } from "../UserSessionController";

const none: readonly number[] = [];

/** The actions, by the backend's ids, that the player wants to confirm with a code by SMS. */
export class ConfirmationTypesController extends ChangeNotifier {
  /** The backend's list. Ids that this app doesn't know are saved again unchanged. */
  readonly savedTypes: BackendResource<readonly number[] | undefined>;
  isSaving = false;
  /** The player's unsaved changes, which reloads don't touch. */
  private changedTypes?: readonly number[];

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.savedTypes = new BackendResource<readonly number[] | undefined>(
      backend,
      buildGetConfirmationTypesRequest(),
      readConfirmationTypes,
      undefined,
    );
    this.include(this.savedTypes);
  }

  get editedTypes(): readonly number[] {
    return this.changedTypes ?? this.savedTypes.value ?? none;
  }

  /** False until the list has loaded. */
  get hasChanges(): boolean {
    const saved = this.savedTypes.value;
    return saved !== undefined && saved.join() !== this.editedTypes.join();
  }

  start() {
    const load = () => this.savedTypes.refresh();
    this.own(this.session.follow({ onProfile: load, onLogout: () => this.forget() }));
  }

  /** Call it while the page is open. The returned disposer discards unsaved changes. */
  readonly watch = (): Disposer => {
    const stopWatching = this.savedTypes.watch();
    return () => {
      stopWatching();
      this.changedTypes = undefined;
    };
  };

  toggle(id: number) {
    const types = this.editedTypes;
    this.edit(types.includes(id) ? types.filter((other) => other !== id) : [...types, id]);
  }

  readonly clearEdited = () => this.edit(none);

  save() {
    if (!this.hasChanges || this.isSaving) return;
    const types = this.editedTypes;
    const request = {
      command: "save_client_confirmation_types",
      params: { confirmation_types: types },
      rid: "SAVE_CLIENT_CONFIRMATION_TYPES",
    };
    this.setSaving(true);
    this.own(
      this.backend.request(request, (outcome) => this.onSaved(types, outcome)),
      "save",
    );
  }

  private onSaved(types: readonly number[], outcome: RequestOutcome) {
    this.setSaving(false);
    if (outcome.status === "answered") {
      this.changedTypes = undefined;
      this.savedTypes.replace(types);
      // Replaces a running request, whose answer would bring back the old list.
      this.savedTypes.refresh();
      showToast("", { type: "success" });
    } else {
      showFailure(outcome);
      // The change may have been saved without our knowing.
      if (outcome.status === "lost") this.savedTypes.load();
    }
  }

  private edit(types: readonly number[]) {
    if (this.isSaving || !this.savedTypes.value) return;
    this.changedTypes = types;
    this.notify();
  }

  private forget() {
    this.disposeOwned("save");
    this.changedTypes = undefined;
    this.savedTypes.clear();
    this.setSaving(false);
  }

  private setSaving(next: boolean) {
    this.isSaving = next;
    this.notify();
  }
}

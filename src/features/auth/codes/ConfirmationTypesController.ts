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

/** For which actions the player wants to be asked a code by SMS, as the backend numbers them. */
export class ConfirmationTypesController extends ChangeNotifier {
  /** As the backend has them. What this app doesn't know among them is saved along. */
  readonly savedTypes: BackendResource<readonly number[] | undefined>;
  isSaving = false;
  /** What the player has changed follows the backend no more. */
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

  /** None until the backend has told what there is to change. */
  get hasChanges(): boolean {
    const saved = this.savedTypes.value;
    return saved !== undefined && saved.join() !== this.editedTypes.join();
  }

  start() {
    const load = () => this.savedTypes.refresh();
    this.own(this.session.follow({ onProfile: load, onLogout: () => this.forget() }));
  }

  /** For as long as the player looks. What they changed and didn't save is gone afterwards. */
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
      // A slow answer from before would bring the old ones back.
      this.savedTypes.refresh();
      showToast("", { type: "success" });
    } else {
      showFailure(outcome);
      // It may have been saved all the same.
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

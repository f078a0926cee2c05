/*
 * Loads the player's saved occupation and salary range, derives the current choice of each from
 * them, and sends a new pair to the backend. The getters compute from `info` on each read, so no
 * second copy has to be kept in step. `start` ties loading and forgetting to the session. `save`
 * sends both values in one request, and unless that is refused, `onSaved` loads the data again.
 */
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import { type OrderOutcome, toOrderOutcome } from "@/core/backend/toOrderOutcome";
import { showAlert } from "@/core/feedback/showAlert";
import { showRefusal } from "@/core/feedback/showRefusal";
import { translate } from "@/core/localization/translate";
import {
  buildGetClientInfoRequest,
  type ClientAdditionalInfo,
  readClientAdditionalInfo,
} from "@/core/session/ClientAdditionalInfo";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { type OccupationOption, occupations } from "./occupations";
import { type SalaryLevel, salaryLevels } from "./salaryLevels";

const buildUpdateClientInfoRequest = ({ value }: OccupationOption, level: SalaryLevel) => ({
  command: "update_client_info",
  params: { salary_min: level.minimum, salary_max: level.maximum, occupation: value },
  rid: "UPDATE_CLIENT_INFO",
});

/** The player's occupation and income. */
export class NatureOfWorkController extends ChangeNotifier {
  readonly info: BackendResource<ClientAdditionalInfo | undefined>;
  isSaving = false;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.info = new BackendResource<ClientAdditionalInfo | undefined>(
      backend,
      buildGetClientInfoRequest(),
      ({ data }) => readClientAdditionalInfo(data.details ?? {}, "details"),
      undefined,
    );
    this.include(this.info);
  }

  /** The saved value, even if the list doesn't have it. */
  get occupation(): OccupationOption | undefined {
    const value = this.info.value?.occupation;
    // An empty string counts as no occupation, just like data that hasn't been loaded.
    if (!value) return undefined;
    return occupations.find((one) => one.value === value) ?? { label: value, value };
  }

  /** Keeps the saved bounds, so that saving another occupation doesn't change them. */
  get salaryLevel(): SalaryLevel | undefined {
    const { salaryMin: minimum = 0, salaryMax: maximum = 0 } = this.info.value ?? {};
    // A maximum of 0 means that no range is saved. The minimum can't tell, since the lowest level
    // begins at 0 too.
    if (maximum === 0) return undefined;
    // Matches by the minimum alone. Saved bounds of 20000 and 35000 take the label of the level
    // from 20000 but keep 35000, while 25000 and 35000 match no level and get the two numbers as
    // their label.
    const known = salaryLevels().find((one) => one.minimum === minimum);
    return { label: known?.label ?? `${minimum} \u2013 ${maximum}`, minimum, maximum };
  }

  start() {
    this.own(
      this.session.follow({ onProfile: () => this.info.refresh(), onLogout: () => this.forget() }),
    );
  }

  save(occupation: OccupationOption, level: SalaryLevel) {
    // A call during a running save is dropped, not queued.
    if (this.isSaving) return;
    this.setSaving(true);
    const request = buildUpdateClientInfoRequest(occupation, level);
    this.own(
      this.backend.request(request, (outcome) => this.onSaved(toOrderOutcome(outcome))),
      "save",
    );
  }

  private onSaved(outcome: OrderOutcome) {
    this.setSaving(false);
    if (outcome.status === "accepted") {
      showAlert(translate("SETTINGS.NATURE_WORK.ALERT.TITLE"), {
        subtitle: translate("SETTINGS.NATURE_WORK.ALERT.SUB_TITLE"),
        style: "constructive",
      });
    } else if (outcome.status === "unknown") {
      showRefusal({ errorText: translate("SETTINGS.NATURE_WORK.UNKNOWN") });
    } else {
      showRefusal(outcome.answer);
      // Skips the reload below. After an unknown outcome the reload is needed, since it shows
      // which values the backend has.
      return;
    }
    this.info.load();
  }

  private forget() {
    // Otherwise the answer to this player's save could still show an alert after the logout. As
    // `onSaved` no longer runs then, the flag is reset here.
    this.disposeOwned("save");
    this.info.clear();
    this.setSaving(false);
  }

  private setSaving(next: boolean) {
    this.isSaving = next;
    this.notify();
  }
}

import { verificationValues } from "@/core/brand/verificationValues";
import type { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { openSheet } from "@/core/navigation/openPage";
import { type GeoLocationAction, setLocationCheck } from "@/core/navigation/verifyLocation";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { LocationCheck } from "./LocationCheck";

/** In ms, from the end of a check to the next. */
const recheckPause = 30 * 60_000;

/**
 * Has a provider verify the player's location, where the law requires it. The provider reports the
 * result to the backend: the app only has to know when a check has ended, and shows a sheet until then.
 */
export class GeoLocationService extends ChangeNotifier {
  /** Checks that are running in parallel. A sheet stays open until all have ended. */
  checks: readonly LocationCheck[] = [];
  private count = 0;
  private isSheetOpen = false;
  private loading?: Promise<void>;
  /** Replaced on logout, to detect a change of player. */
  private player = Symbol("player");

  constructor(
    private readonly cms: Pick<CmsSettingsService, "settings" | "load">,
    private readonly session: Pick<UserSessionController, "follow" | "profile" | "isProfileLoaded">,
  ) {
    super();
    this.own(() => this.forget());
  }

  start() {
    setLocationCheck((action, cpf) => void this.verify(action, cpf));
    this.own(() => setLocationCheck());
    this.own(
      this.session.follow({
        onProfile: () => void this.verify("signin"),
        onLogout: () => this.forget(),
      }),
    );
  }

  async verify(action: GeoLocationAction, cpf = "") {
    if (!verificationValues.verifiesLocation) return;
    const { player } = this;
    if (!this.cms.settings) await this.loadVendorConfig();
    if (player !== this.player) return;
    const { id, personalId, email } = this.session.profile.personal;
    const number = ++this.count;
    this.begin({ number, action, cpf: personalId || cpf, email, playerId: id });
  }

  /** Call it after the provider's answer, whatever it is, or after the timeout. */
  end(check: LocationCheck) {
    if (!this.checks.includes(check)) return;
    this.checks = this.checks.filter((one) => one !== check);
    this.scheduleRecheck();
    this.notify();
  }

  /**
   * All callers share one request. If it fails, the provider's script runs without its configuration.
   */
  private async loadVendorConfig() {
    this.loading ??= this.cms.load();
    await this.loading;
    this.loading = undefined;
  }

  private begin(check: LocationCheck) {
    // A running check for the same action is enough.
    const isUnderWay = this.checks.some(
      ({ action, playerId }) => action === check.action && playerId === check.playerId,
    );
    if (isUnderWay) return;
    this.checks = [...this.checks, check];
    this.notify();
    if (!this.isSheetOpen) void this.holdSheet();
  }

  /** Navigation may close the sheet while checks are running: then it opens again. */
  private async holdSheet() {
    this.isSheetOpen = true;
    while (this.checks.length > 0) {
      await openSheet("GeolocationVerificationPage", undefined, { isHeld: true });
    }
    this.isSheetOpen = false;
  }

  private scheduleRecheck() {
    const check = () => {
      // A registration may not have led to a login.
      if (this.session.isProfileLoaded) void this.verify("check");
    };
    this.own(after(recheckPause, check), "recheck");
  }

  private forget() {
    this.player = Symbol("player");
    this.disposeOwned("recheck");
    this.checks = [];
    this.notify();
  }
}

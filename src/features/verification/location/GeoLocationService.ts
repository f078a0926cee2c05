import { verificationValues } from "@/core/brand/verificationValues";
import type { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { openSheet } from "@/core/navigation/openPage";
import { type GeoLocationAction, setLocationCheck } from "@/core/navigation/verifyLocation";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { LocationCheck } from "./LocationCheck";

/** From the end of a check to the next look. */
const recheckPause = 30 * 60_000;

/**
 * Has another company find out where the player is, where the law wants that. What it finds it tells
 * the backend. Here a check only begins and ends, and nothing waits for it.
 */
export class GeoLocationService extends ChangeNotifier {
  /** Those under way, all at once. A sheet holds them as long as there are any. */
  checks: readonly LocationCheck[] = [];
  private count = 0;
  private isSheetOpen = false;
  private loading?: Promise<void>;
  /** Changes as players leave. */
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

  /** The company has answered, whatever it says, or never will. */
  end(check: LocationCheck) {
    if (!this.checks.includes(check)) return;
    this.checks = this.checks.filter((one) => one !== check);
    this.scheduleRecheck();
    this.notify();
  }

  /** Once for all who wait for it. Without an answer, the company's script has to do without. */
  private async loadVendorConfig() {
    this.loading ??= this.cms.load();
    await this.loading;
    this.loading = undefined;
  }

  private begin(check: LocationCheck) {
    // One place is enough for all bets of a moment.
    const isUnderWay = this.checks.some(
      ({ action, playerId }) => action === check.action && playerId === check.playerId,
    );
    if (isUnderWay) return;
    this.checks = [...this.checks, check];
    this.notify();
    if (!this.isSheetOpen) void this.holdSheet();
  }

  /** Whatever leads the player elsewhere may take the sheet away, but not the checks. */
  private async holdSheet() {
    this.isSheetOpen = true;
    while (this.checks.length > 0) {
      await openSheet("GeolocationVerificationPage", undefined, { isHeld: true });
    }
    this.isSheetOpen = false;
  }

  private scheduleRecheck() {
    const check = () => {
      // Who has opened an account may not have logged in.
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

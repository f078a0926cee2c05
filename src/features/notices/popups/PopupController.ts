import type { Backend } from "@/core/backend/Backend";
import type { JsonObject } from "@/core/backend/protocol";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { onTypedLogin } from "@/core/backend/sessionEvents";
import { noticeValues } from "@/core/brand/noticeValues";
import { siteConfig } from "@/core/config/siteConfig";
import { isVisibleForLoginState } from "@/core/content/CmsVisibility";
import { cmsListUrl } from "@/core/content/cmsUrls";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showMainNavigatorPopup } from "@/core/feedback/showMainNavigatorPopup";
import { showFailure } from "@/core/feedback/showRefusal";
import { whenNoOverlay } from "@/core/feedback/whenNoOverlay";
import type { HttpResource } from "@/core/http/HttpResource";
import { translate } from "@/core/localization/translate";
import type { Preferences } from "@/core/platform/Preferences";
import {
  type ConsentChannel,
  type MarketingConsentFlags,
  writeConsents,
} from "@/core/session/MarketingConsentFlags";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { buildMarkNotificationReadRequest } from "../buildMarkNotificationReadRequest";
import { createCmsFeed } from "../createCmsFeed";
import type { CMSPopupLocation } from "./CMSPopupLocation";
import { type CmsPopupItem, readCmsPopup } from "./CmsPopupItem";
import { PersonalPopups } from "./PersonalPopups";
import { PopupMemory } from "./PopupMemory";

/** Id of the popup that asks players to verify their identity. */
const verificationPopupId = 7836;

/** In ms. If saving the player's consent takes longer, the popup can be closed. */
const timeout = 5000;

type ConsentAnswers = { readonly [Name in ConsentChannel]?: "yes" | "no" };

/** Shows the site's popups: one at a time, on the pages that they are for. */
export class PopupController extends ChangeNotifier {
  /** Whether the player's consent to advertising is being saved. */
  isSavingConsent = false;
  /** Whether the consent popup can be closed without an answer: saving has failed or takes long. */
  canLeaveConsent = false;
  /** Answers given in the consent popup so far. Not kept in the view, since the lock unmounts it. */
  consentAnswers: ConsentAnswers = {};

  private readonly popups: HttpResource<readonly CmsPopupItem[]>;
  private readonly memory: PopupMemory;
  private readonly personal = new PersonalPopups();
  /** Ids of the popups shown since the last login: they don't come twice. */
  private readonly shown = new Set<number>();
  /** The popup places of the visible page, and of its tabs and sections, the latest last. */
  private visible: readonly (readonly CMSPopupLocation[])[] = [];
  /** The popup on the screen, and the entry of `visible` that it came for. */
  private open?: { readonly id: number; readonly page: readonly CMSPopupLocation[] };
  /** Functions that show popups with priority over those of the visible page. */
  private next: readonly (() => void)[] = [];
  private isWaiting = false;

  constructor(
    private readonly backend: Backend,
    private readonly session: UserSessionController,
    preferences: Preferences,
  ) {
    super();
    this.memory = new PopupMemory(preferences);
    this.popups = createCmsFeed(() => cmsListUrl("popups"), readCmsPopup);
    this.own(() => this.popups.dispose());
  }

  start() {
    this.own(
      this.session.follow({
        onProfile: () => this.load(),
        onLogout: () => this.forget(),
        onUpdate: ({ messages }) => messages && this.takeMessages(messages),
      }),
    );
    // Not for a restored login: that player has seen them already.
    this.own(onTypedLogin(this.backend, () => this.shown.clear()));
    this.own(
      this.backend.answers.addListener(
        ({ rid, error }) => rid === "REGISTRATION" && !error && this.welcomeNewPlayer(),
      ),
    );
    // Each of these may have kept a popup back until now.
    for (const notifier of [this.popups, this.session, alertQueue]) {
      this.own(notifier.addListener(() => this.showSoon()));
    }
    this.load();
  }

  /**
   * Call it when a page with these popup places becomes visible, and the disposer when it no longer is.
   */
  showPopupsForPages(locations: readonly CMSPopupLocation[]): Disposer {
    const entry = [...locations];
    this.visible = [...this.visible, entry];
    this.showSoon();
    return () => {
      this.visible = this.visible.filter((other) => other !== entry);
      if (this.open?.page !== entry) return;
      // A link or push message has opened another page beneath the popup. The popup closes, and shows
      // again when the player is back on its page.
      this.shown.delete(this.open.id);
      this.closePopup();
    };
  }

  /**
   * Shows the popup about identity verification. Called when players skip the offers at the end of their
   * registration.
   */
  showFixedPopupAfterRegistration() {
    const popup = this.popups.value.find(({ id }) => id === verificationPopupId);
    if (popup) this.showFirst(() => this.show(popup));
  }

  answerConsent(channel: ConsentChannel, answer: "yes" | "no") {
    this.consentAnswers = { ...this.consentAnswers, [channel]: answer };
    this.notify();
  }

  saveConsent(flags: MarketingConsentFlags) {
    this.setSavingConsent(true);
    const request = {
      command: "update_client_gdpr_terms",
      params: writeConsents(flags),
      rid: "UPDATE_CLIENT_GDPR_TERMS",
    };
    const dispose = this.backend.request(request, (outcome) => this.onConsent(outcome));
    this.own(dispose, "consent");
    this.own(
      after(timeout, () => this.allowLeaving()),
      "patience",
    );
  }

  /** Closes the consent popup without an answer. It comes again after the next login or start. */
  leaveConsent() {
    this.closePopup();
  }

  private load() {
    if (siteConfig().cms.popups.enabled) this.popups.load();
  }

  private takeMessages(messages: JsonObject) {
    this.personal.take(messages);
    this.showSoon();
  }

  private forget() {
    this.personal.forget();
    this.consentAnswers = {};
    this.next = [];
    this.closePopup();
  }

  private closePopup() {
    this.open = undefined;
    this.disposeOwned("consent", "patience", "popup");
    this.setSavingConsent(false);
  }

  private showFirst(show: () => void) {
    this.next = [...this.next, show];
    this.showSoon();
  }

  /** Decides which popup is due only when one can be shown. */
  private showSoon() {
    if (this.isWaiting) return;
    this.isWaiting = true;
    const show = () => {
      this.isWaiting = false;
      this.showNext();
    };
    this.own(whenNoOverlay(show), "wait");
  }

  private showNext() {
    const { playerId, isLoggedIn, isProfileLoaded } = this.session;
    if (playerId && !isProfileLoaded) return;
    const [next, ...others] = this.next;
    // A popup with priority waits until a page that has popups is visible: players may be paying or
    // choosing a passcode by now. Guests can do neither.
    if (next && (!isLoggedIn || this.visible.length > 0)) {
      this.next = others;
      return next();
    }
    for (const page of [...this.visible].reverse()) {
      const popup = page.flatMap((place) => this.findDue(place))[0];
      if (!popup) continue;
      this.open = { id: popup.id, page };
      return this.show(popup);
    }
  }

  private findDue(place: CMSPopupLocation): CmsPopupItem[] {
    const isHere = ({ showOnPages, type }: CmsPopupItem) =>
      showOnPages.includes(place) || (type === "after_registration" && place === "home");
    return this.popups.value.filter((popup) => isHere(popup) && this.isDue(popup));
  }

  private isDue(popup: CmsPopupItem): boolean {
    const { id, showTo, customProfileTypes } = popup;
    const { partnerClientCategoryId: kind } = this.session.profile.personal;
    return (
      !this.shown.has(id) &&
      isTypeEnabled(popup) &&
      isVisibleForLoginState(showTo, this.session.playerId) &&
      (customProfileTypes.length === 0 ||
        (kind !== undefined && customProfileTypes.includes(kind))) &&
      !this.memory.isDeclined(id) &&
      this.memory.isDue(popup) &&
      this.isForPlayer(popup)
    );
  }

  private isForPlayer({ id, type }: CmsPopupItem): boolean {
    // Guests aren't asked about advertising: the answer is stored in the player's account.
    if (id === siteConfig().cms.popups.notifications.id && !this.session.isLoggedIn) return false;
    if (id === verificationPopupId && noticeValues.hasVerificationPopup) {
      return this.session.isLoggedIn && !this.session.profile.verification.isVerified;
    }
    return type !== "crm" || this.personal.isForPlayer(id);
  }

  private show(popup: CmsPopupItem) {
    const { id, title, content, href } = popup;
    this.shown.add(id);
    if (id === siteConfig().cms.popups.notifications.id) return this.askForConsent();
    const dispose = showMainNavigatorPopup({
      title,
      text: content,
      link: href,
      onDeclined: (isDeclined) => this.memory.setDeclined(isDeclined, id),
      onClosed: () => this.markPopupShown(id),
    });
    this.own(dispose, "popup");
  }

  private markPopupShown(id: number) {
    this.open = undefined;
    this.shown.add(id);
    this.memory.remember(id);
  }

  private welcomeNewPlayer() {
    const popup = this.popups.value.find(({ type }) => type === "after_registration");
    if (!popup || !isTypeEnabled(popup)) return;
    const { id, title, content, href } = popup;
    // The popup after a registration comes only once, so closing it counts as declining it.
    const onClosed = () => this.memory.setDeclined(true, id);
    this.showFirst(() => {
      this.shown.add(id);
      this.own(showMainNavigatorPopup({ title, text: content, link: href, onClosed }), "popup");
    });
  }

  private askForConsent() {
    const title = translate(
      noticeValues.namesConsentPreferences
        ? "USER.USER_PAGE.NOTIFICATIONS_SETTINGS.PREFERENCES.TITLE"
        : "USER.USER_PAGE.NOTIFICATIONS_SETTINGS.TITLE",
    );
    this.canLeaveConsent = false;
    this.own(showMainNavigatorPopup({ title, text: "", content: "consent" }), "popup");
  }

  private onConsent(outcome: RequestOutcome) {
    this.setSavingConsent(false);
    if (outcome.status !== "answered") {
      this.allowLeaving();
      return showFailure(outcome);
    }
    // The saved consents are part of the profile.
    this.session.reloadUserInfo();
    const { id } = siteConfig().cms.popups.notifications;
    this.markPopupShown(id);
    this.memory.setDeclined(true, id);
    const type = this.popups.value.find((popup) => popup.id === id)?.type;
    const key = this.personal.keyOf(id) ?? (type === "crm" ? `${id}` : undefined);
    if (key !== undefined) this.backend.send(buildMarkNotificationReadRequest(key));
    this.closePopup();
  }

  private allowLeaving() {
    this.canLeaveConsent = true;
    this.notify();
  }

  private setSavingConsent(isSaving: boolean) {
    this.isSavingConsent = isSaving;
    this.notify();
  }
}

function isTypeEnabled({ type }: CmsPopupItem): boolean {
  const { enabled, options } = siteConfig().cms.popups;
  if (type === "after_registration") return enabled && options.registration;
  return enabled && (type === "per_page" || options.crm);
}

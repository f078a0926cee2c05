import { chatValues } from "@/core/brand/chatValues";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { topPage, watchRoutes } from "@/core/navigation/openPage";
import { openHelpPage } from "@/core/navigation/pageOpeners";
import { isRouteOpen, readTopRoute, untilPageFocused } from "@/core/navigation/untilPageFocused";
import { forgetFreshchat } from "@/core/platform/freshchat";
import { guardThirdPartyScreens } from "@/core/platform/guardThirdPartyScreens";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "../auth/UserSessionController";
import { findOutsideSupport, hasSupport } from "./support/findOutsideSupport";
import { findWebChat } from "./support/findWebChat";

/** Whom players can talk with. */
export type ChatName = "support" | "assistant" | "players";

/** A whole page that support stands in, such as that of the site's help. */
interface ChatContent {
  readonly html: string;
  readonly title: string;
}

/**
 * The chats that lie over all pages. One is open at a time; the others stay as they are. Each belongs
 * to the page on which it was opened: while another one lies over that, it waits.
 */
export class ChatWidgetController extends ChangeNotifier {
  /** Whom the player talks with, even while the talk waits. */
  current?: ChatName;
  /** The player looks at a page to which the talk has led. */
  isHeld = false;
  isMenuOpen = false;
  /** Everybody with whom a talk has begun, and whose page lives on. */
  talks: readonly ChatName[] = [];
  /** How many players have left, each with all that was said. */
  departures = 0;
  content?: ChatContent;
  /** The floating button that was tapped last: on which page, and how far down the screen. */
  button = { place: "", top: Number.POSITIVE_INFINITY };

  /** Tells a late end of a wait from one that still counts. */
  private generation = 0;
  private onClose?: () => void;
  private page?: string;
  /** Of a main tab: a link to the one that is open leads there, too. */
  private choices = mainTabs.choices;
  /** The same of the page on top. */
  private visits = topPage.visits;

  constructor(private readonly session: Pick<UserSessionController, "follow" | "profile">) {
    super();
  }

  /** Whether a chat or the menu lies over the page. */
  get coversPage(): boolean {
    return this.isMenuOpen || this.isVisible;
  }

  get isVisible(): boolean {
    return this.current !== undefined && !this.isHeld;
  }

  /** Whether help pages are shown by the chat, with support in them. */
  get takesHelpPages(): boolean {
    return chatValues.fullPageSupportChat && findWebChat() !== undefined;
  }

  /** Whether the player sees this talk. */
  showsTalk(name: ChatName): boolean {
    return this.isVisible && this.current === name;
  }

  start() {
    this.own(watchRoutes(() => this.followPages()));
    this.own(mainTabs.addListener(() => this.followPages()));
    // A guest who logs in goes on with what they were saying.
    this.own(this.session.follow({ onLogout: () => this.forget() }));
  }

  setButton(place: string, top: number) {
    this.button = { place, top };
  }

  openMenu() {
    // A talk that waits elsewhere has waited long enough.
    this.close();
    this.isMenuOpen = true;
    this.rememberPage();
    this.notify();
  }

  /** `onClose` runs once, when this chat closes by whatever road; the last one that was given counts. */
  open(name: ChatName, onClose?: () => void) {
    if (this.current !== name) this.close();
    const openOutside = name === "support" ? findOutsideSupport() : undefined;
    if (openOutside) {
      guardThirdPartyScreens();
      const { firstName, email } = this.session.profile.personal;
      openOutside({ name: firstName, email });
      onClose?.();
      return;
    }
    this.onClose = onClose;
    this.generation += 1;
    this.current = name;
    this.isHeld = false;
    this.isMenuOpen = false;
    this.rememberPage();
    this.prepare(name);
    this.notify();
  }

  /** Leads to support from a text: to the help page where this site has nobody to ask. */
  askSupport() {
    if (hasSupport()) this.open("support");
    else openHelpPage();
  }

  /** Loads a chat's page before anybody asks for it. */
  prepare(name: ChatName) {
    if (this.talks.includes(name)) return;
    this.talks = [...this.talks, name];
    this.notify();
  }

  /** Takes menu and chat away. What was said is there again at the next opening. */
  close() {
    if (!this.current && !this.isMenuOpen) return;
    const { onClose, current } = this;
    if (chatValues.beginsChatsAnew) this.talks = this.talks.filter((name) => name !== current);
    this.onClose = undefined;
    this.generation += 1;
    this.current = undefined;
    this.isHeld = false;
    this.isMenuOpen = false;
    this.notify();
    onClose?.();
  }

  /** Hides the open chat until the work is done, unless it's closed or opened again meanwhile. */
  async holdWhile(work: Promise<unknown>) {
    if (!this.isVisible) return void (await work);
    this.generation += 1;
    const { generation } = this;
    this.isHeld = true;
    this.notify();
    try {
      await work;
    } finally {
      if (generation === this.generation) {
        this.isHeld = false;
        this.notify();
      }
    }
  }

  /** Support stands in this page from now on. */
  setContent(html: string, title: string) {
    this.content = { html, title };
    this.notify();
  }

  private rememberPage() {
    this.page = readTopRoute();
    this.choices = mainTabs.choices;
    this.visits = topPage.visits;
  }

  private followPages() {
    if (!this.current && !this.isMenuOpen) return;
    const { page } = this;
    const isGone = page !== undefined && !isRouteOpen(page);
    const isCovered = page !== undefined && readTopRoute() !== page;
    const isPageWanted = !isCovered && this.visits !== topPage.visits;
    this.visits = topPage.visits;
    const isTabWanted = this.choices !== mainTabs.choices;
    if (isGone || isTabWanted || isPageWanted || (this.isMenuOpen && isCovered)) this.close();
    else if (isCovered && !this.isHeld) this.holdWhile(untilPageFocused(page));
  }

  private forget() {
    this.close();
    forgetFreshchat();
    this.talks = [];
    this.content = undefined;
    this.departures += 1;
    this.notify();
  }
}

import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { Command } from "@/core/backend/protocol";
import { requestUntilAnswered } from "@/core/backend/requestUntilAnswered";
import { showFailure } from "@/core/feedback/showRefusal";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { datesOf, type MessagesFilter } from "./MessagesFilter";
import { readUserMessages, type UserMessage } from "./UserMessage";

const buildGetMessagesRequest = (filter?: MessagesFilter): Command => ({
  command: "user_messages",
  params: { where: { type: 0, ...datesOf(filter) } },
  rid: "GET_MESSAGES",
});

const buildReadMessageRequest = (id: number): Command => ({
  command: "read_user_message",
  params: { message_id: id },
  rid: "READ_MESSAGE",
});

const buildDeleteMessageRequest = (id: number): Command => ({
  command: "delete_user_message",
  params: { message_id: id },
  rid: "DELETE_MESSAGE",
});

/** The player's inbox. */
export class MessagesController extends ChangeNotifier {
  filter?: MessagesFilter;
  /** All messages: the unread count ignores the filter. */
  private readonly all: BackendResource<readonly UserMessage[]>;
  private readonly filtered: BackendResource<readonly UserMessage[]>;
  /** Names of the `own` slots of requests for single messages, to cancel them on logout. */
  private readonly orders = new Set<string>();

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.all = new BackendResource(backend, buildGetMessagesRequest(), readUserMessages, []);
    this.filtered = new BackendResource(
      backend,
      () => buildGetMessagesRequest(this.filter),
      readUserMessages,
      [],
    );
    this.include(this.all, this.filtered);
  }

  get messages() {
    return this.shown.value;
  }

  get status() {
    return this.shown.status;
  }

  get unreadCount(): number {
    return this.all.value.filter(({ isRead }) => !isRead).length;
  }

  start() {
    this.own(
      this.session.follow({ onProfile: () => this.loadMessages(), onLogout: () => this.forget() }),
    );
  }

  readonly loadMessages = () => {
    this.all.load();
    if (this.filter) this.filtered.load();
  };

  applyFilter(filter?: MessagesFilter) {
    this.filter = filter;
    this.filtered.clear();
    if (filter) this.filtered.load();
  }

  /**
   * Sent again after each reconnect until it's answered: a message that was read must not reappear as
   * new.
   */
  markRead(id: number) {
    const name = `read ${id}`;
    this.orders.add(name);
    const dispose = requestUntilAnswered(
      this.backend,
      () => buildReadMessageRequest(id),
      ({ status }) => status !== "refused" && this.loadMessages(),
    );
    this.own(dispose, name);
  }

  deleteMessage(id: number) {
    const name = `delete ${id}`;
    if (this.orders.has(name)) return;
    this.orders.add(name);
    const dispose = this.backend.request(buildDeleteMessageRequest(id), (outcome) => {
      this.orders.delete(name);
      if (outcome.status === "answered") this.drop(id);
      // Without an answer, the message may be deleted all the same.
      if (outcome.status === "answered" || outcome.status === "lost") this.loadMessages();
      showFailure(outcome);
    });
    this.own(dispose, name);
  }

  private get shown() {
    return this.filter ? this.filtered : this.all;
  }

  /**
   * Removes the message at once. On a slow connection the new list takes a while, and the player would
   * delete it again.
   */
  private drop(id: number) {
    for (const list of [this.all, this.filtered]) {
      list.replace(list.value.filter((message) => message.id !== id));
    }
  }

  private forget() {
    this.disposeOwned(...this.orders);
    this.orders.clear();
    this.filter = undefined;
    this.all.clear();
    this.filtered.clear();
  }
}

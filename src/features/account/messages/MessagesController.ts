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
  /** All of them, since the filter hides no message from the count. */
  private readonly all: BackendResource<readonly UserMessage[]>;
  private readonly filtered: BackendResource<readonly UserMessage[]>;
  /** What the player wants done: each has a slot of this name. */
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

  /** However long it takes: whoever has read a message shall not find it as new. */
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
      // What got no answer may have been done all the same.
      if (outcome.status === "answered" || outcome.status === "lost") this.loadMessages();
      showFailure(outcome);
    });
    this.own(dispose, name);
  }

  private get shown() {
    return this.filter ? this.filtered : this.all;
  }

  /** It's gone. On a slow line the new list takes its time, and who sees it would delete it again. */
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

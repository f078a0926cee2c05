import type { Outcome } from "@/core/backend/askOver";
import type { Backend } from "@/core/backend/Backend";
import { KeptAnswer } from "@/core/backend/KeptAnswer";
import type { Command } from "@/core/backend/protocol";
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
  private readonly all: KeptAnswer<readonly UserMessage[]>;
  private readonly filtered: KeptAnswer<readonly UserMessage[]>;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.all = new KeptAnswer(backend, buildGetMessagesRequest(), readUserMessages, []);
    this.filtered = new KeptAnswer(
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
    this.own(this.session.follow({ load: () => this.loadMessages(), forget: () => this.forget() }));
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

  markRead(id: number) {
    this.order(buildReadMessageRequest(id), () => undefined);
  }

  deleteMessage(id: number) {
    this.order(buildDeleteMessageRequest(id), showFailure);
  }

  private get shown() {
    return this.filter ? this.filtered : this.all;
  }

  private order(request: Command, explain: (failure: Outcome) => void) {
    const end = this.backend.ask(request, (outcome) => {
      // What got no answer may have been done all the same.
      if (outcome.status === "answered" || outcome.status === "lost") this.loadMessages();
      if (outcome.status !== "answered") explain(outcome);
    });
    this.own(end);
  }

  private forget() {
    this.filter = undefined;
    this.all.clear();
    this.filtered.clear();
  }
}

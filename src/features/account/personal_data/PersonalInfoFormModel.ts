import type { JsonObject } from "@/core/backend/protocol";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { PersonalInfoRow } from "./PersonalInfoRow";
import { PersonalInformationKeys } from "./PersonalInformationKeys";

/**
 * What the player types over what the backend has. Rows that nobody has touched follow the backend,
 * the others stay as they are typed. All is kept by the rows' titles.
 */
export class PersonalInfoFormModel extends ChangeNotifier {
  password = "";
  private readonly typed = new Map<string, string>();
  private readonly wrong = new Set<string>();
  /** What has left; whether the backend takes it, nobody knows yet. */
  private readonly sent = new Map<string, string>();
  /** What the backend has taken, but the profile doesn't show yet. */
  private readonly taken = new Map<string, string>();

  constructor(public rows: readonly PersonalInfoRow[]) {
    super();
  }

  get anyChanged() {
    return this.rows.some((row) => this.isChanged(row));
  }

  /** What is saved by itself keeps nobody from saving the rest. */
  get allValid() {
    return this.rows.every((row) => row.action !== undefined || this.isValid(row));
  }

  /** The changed rows that saving locks. */
  get lockingRows(): readonly PersonalInfoRow[] {
    return this.changedRows.filter(({ fillable }) => fillable);
  }

  textOf(row: PersonalInfoRow): string {
    return this.typed.get(row.title) ?? this.knownOf(row);
  }

  isValid({ title }: PersonalInfoRow): boolean {
    return !this.wrong.has(title);
  }

  type(row: PersonalInfoRow, text: string) {
    this.typed.set(row.title, text);
    this.wrong.delete(row.title);
    this.dropWhatIsNoChange();
    this.notify();
  }

  setPassword(next: string) {
    this.password = next;
    this.notify();
  }

  /** The backend has news, or says the same once more. */
  setRows(rows: readonly PersonalInfoRow[]) {
    const unproved = new Set(rows.filter(({ action }) => action).map(({ title }) => title));
    for (const { title, action } of this.rows) {
      if (!action || unproved.has(title)) continue;
      this.wrong.delete(title);
      // Meanwhile the player may have typed another one, which isn't proved.
      if (this.typed.get(title) === action.findSaved?.()) this.typed.delete(title);
    }
    this.rows = rows;
    this.dropWhatIsNoChange();
    this.notify();
  }

  /** Marks what is wrong among these. */
  validate(rows: readonly PersonalInfoRow[]): boolean {
    for (const row of rows) {
      if (row.editor?.findError(this.textOf(row))) this.wrong.add(row.title);
      else this.wrong.delete(row.title);
    }
    this.notify();
    return rows.every((row) => this.isValid(row));
  }

  validateChanged(): boolean {
    return this.validate(this.changedRows);
  }

  /** By the backend's names. */
  changedUserInfo(): JsonObject {
    return Object.fromEntries(
      this.changedRows.map((row) => [PersonalInformationKeys[row.key], this.textOf(row)]),
    );
  }

  /** What has changed is on its way. */
  holdSent() {
    for (const row of this.changedRows) this.sent.set(row.title, this.textOf(row));
  }

  /** The backend has taken it. The profile will tell in a moment. */
  takeSent() {
    for (const [title, text] of this.sent) this.taken.set(title, text);
    this.password = "";
    this.forgetSent();
  }

  /** The backend has nothing of it. */
  forgetSent() {
    this.sent.clear();
    this.dropWhatIsNoChange();
    this.notify();
  }

  /** The profile shows by now what became of all that was sent. */
  trustRows() {
    this.taken.clear();
    this.forgetSent();
  }

  /** The page closes. What is half done waits there, but for secrets and for what only a code saves. */
  leave() {
    this.password = "";
    this.wrong.clear();
    for (const { title, action } of this.rows) if (action) this.typed.delete(title);
    this.notify();
  }

  private get changedRows() {
    return this.rows.filter((row) => this.isChanged(row));
  }

  /** What the backend has, as far as anybody knows. */
  private knownOf({ title, value }: PersonalInfoRow): string {
    return this.taken.get(title) ?? value;
  }

  /** Whether the backend has, or may have, something else than what was typed. */
  private isChanged(row: PersonalInfoRow): boolean {
    const typed = this.typed.get(row.title);
    if (typed === undefined || row.action) return false;
    return typed !== this.knownOf(row) || typed !== (this.sent.get(row.title) ?? typed);
  }

  /** Who types back what was there has changed nothing, and what can't be changed any more isn't. */
  private dropWhatIsNoChange() {
    for (const row of this.rows) {
      const { title, editor } = row;
      if (this.sent.has(title) || (editor && this.typed.get(title) !== this.knownOf(row))) continue;
      this.typed.delete(title);
      this.wrong.delete(title);
    }
  }
}

import type { JsonObject } from "@/core/backend/protocol";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { PersonalInfoRow } from "./PersonalInfoRow";
import { PersonalInformationKeys } from "./PersonalInformationKeys";

/**
 * The player's edits on top of the saved values. Untouched rows show the profile's updates, edited ones
 * keep their text. All maps use the rows' titles as keys.
 */
export class PersonalInfoFormModel extends ChangeNotifier {
  password = "";
  private readonly typed = new Map<string, string>();
  private readonly wrong = new Set<string>();
  /** Values of the running request. */
  private readonly sent = new Map<string, string>();
  /** Values that the backend has accepted, but that the profile doesn't show yet. */
  private readonly taken = new Map<string, string>();

  constructor(public rows: readonly PersonalInfoRow[]) {
    super();
  }

  get anyChanged() {
    return this.rows.some((row) => this.isChanged(row));
  }

  /** Rows with a save button of their own don't count. */
  get allValid() {
    return this.rows.every((row) => row.action !== undefined || this.isValid(row));
  }

  /** Changed rows that can't be edited again after saving. */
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

  /** Call it whenever the rows were rebuilt from new data. */
  setRows(rows: readonly PersonalInfoRow[]) {
    const unproved = new Set(rows.filter(({ action }) => action).map(({ title }) => title));
    for (const { title, action } of this.rows) {
      if (!action || unproved.has(title)) continue;
      this.wrong.delete(title);
      // The player may have typed another value since, which isn't verified.
      if (this.typed.get(title) === action.findSaved?.()) this.typed.delete(title);
    }
    this.rows = rows;
    this.dropWhatIsNoChange();
    this.notify();
  }

  /** Marks the invalid ones among these rows. Returns whether there are none. */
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

  /** The changed values, by the backend's field names. */
  changedUserInfo(): JsonObject {
    return Object.fromEntries(
      this.changedRows.map((row) => [PersonalInformationKeys[row.key], this.textOf(row)]),
    );
  }

  /** Call it when the changes are being sent. */
  holdSent() {
    for (const row of this.changedRows) this.sent.set(row.title, this.textOf(row));
  }

  /** Call it when the backend has accepted the changes. The profile follows a moment later. */
  takeSent() {
    for (const [title, text] of this.sent) this.taken.set(title, text);
    this.password = "";
    this.forgetSent();
  }

  /** Call it when the backend hasn't saved the changes. */
  forgetSent() {
    this.sent.clear();
    this.dropWhatIsNoChange();
    this.notify();
  }

  /** Call it when the profile has been reloaded after the last save: its values are up to date. */
  trustRows() {
    this.taken.clear();
    this.forgetSent();
  }

  /**
   * Call it when the page closes. Edits stay for the next visit, except the password and rows with a
   * button of their own, such as one that sends a code.
   */
  leave() {
    this.password = "";
    this.wrong.clear();
    for (const { title, action } of this.rows) if (action) this.typed.delete(title);
    this.notify();
  }

  private get changedRows() {
    return this.rows.filter((row) => this.isChanged(row));
  }

  /** The value that the backend has, as far as we know. */
  private knownOf({ title, value }: PersonalInfoRow): string {
    return this.taken.get(title) ?? value;
  }

  /** Whether the typed text differs from the saved value, or from the one that is being sent. */
  private isChanged(row: PersonalInfoRow): boolean {
    const typed = this.typed.get(row.title);
    if (typed === undefined || row.action) return false;
    return typed !== this.knownOf(row) || typed !== (this.sent.get(row.title) ?? typed);
  }

  /** Drops edits that equal the saved value, and those of rows that can no longer be edited. */
  private dropWhatIsNoChange() {
    for (const row of this.rows) {
      const { title, editor } = row;
      if (this.sent.has(title) || (editor && this.typed.get(title) !== this.knownOf(row))) continue;
      this.typed.delete(title);
      this.wrong.delete(title);
    }
  }
}

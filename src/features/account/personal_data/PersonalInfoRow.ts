import type { ProfileFieldRule } from "@/core/config/sections/userProfileSettings";
import type { VerificationChannel } from "./ContactVerification";
import { createEditor, type PersonalInfoEditor } from "./PersonalInfoEditor";
import type { PersonalInformationKey } from "./PersonalInformationKeys";

/** A button that saves one value on its own. */
export interface PersonalInfoAction {
  /** A text key. */
  readonly title: string;
  /** Whether the button also works while the value is unchanged. */
  readonly isEnabledWithoutEdit: boolean;
  /** How the code is sent, if the value has to be verified. */
  readonly channel?: VerificationChannel;
  /** Returns the value that it has saved. The backend may show it in another format. */
  findSaved?(): string;
  run(text: string): void;
}

/** One of the player's personal data. */
export interface PersonalInfoRow {
  readonly key: PersonalInformationKey;
  /** A text key. Unique, since it identifies the row. */
  readonly title: string;
  readonly value: string;
  /** The text to show, if it differs from the value. */
  readonly display?: string;
  readonly enabled: boolean;
  /** Can be filled in once, and not be changed after saving. */
  readonly fillable: boolean;
  readonly action?: PersonalInfoAction;
  /** Without one the row is read-only. */
  readonly editor?: PersonalInfoEditor;
}

type Facts = Omit<PersonalInfoRow, "editor" | "enabled" | "fillable">;

export const createRow = (facts: Facts, rule: ProfileFieldRule): PersonalInfoRow => ({
  ...facts,
  enabled: rule.enabled,
  fillable: rule.fillable,
  editor: canEdit(facts, rule) ? createEditor(facts.key) : undefined,
});

/** `fillable` wins over `editable`: such values can't be changed once they're set. */
const canEdit = ({ value }: Facts, { editable, fillable }: ProfileFieldRule): boolean =>
  fillable ? value === "" : editable;

/** Whether the player can no longer change the value, but only the support can. */
export const isLocked = ({ editor, fillable }: PersonalInfoRow): boolean => fillable && !editor;

/** Whether the site asks for a value that the player hasn't entered yet, but can. */
export const isMissing = ({ enabled, editor, value }: PersonalInfoRow): boolean =>
  enabled && editor !== undefined && value.trim() === "";

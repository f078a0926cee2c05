import type { ProfileFieldRule } from "@/core/config/sections/userProfileSettings";
import type { VerificationChannel } from "./ContactVerification";
import { createEditor, type PersonalInfoEditor } from "./PersonalInfoEditor";
import type { PersonalInformationKey } from "./PersonalInformationKeys";

/** Saves one value by itself, apart from all others. */
export interface PersonalInfoAction {
  /** A text key. */
  readonly title: string;
  /** Also for a value that the player hasn't touched. */
  readonly isEnabledWithoutEdit: boolean;
  /** Set where a code has to prove the value: how it comes. */
  readonly channel?: VerificationChannel;
  /** What it has saved, once the backend shows a value: that may be written in another way. */
  findSaved?(): string;
  run(text: string): void;
}

/** One thing that the site knows of the player, or wants to know. */
export interface PersonalInfoRow {
  readonly key: PersonalInformationKey;
  /** A text key, and different for each row. */
  readonly title: string;
  readonly value: string;
  /** How the player reads the value, where that differs. */
  readonly display?: string;
  readonly enabled: boolean;
  /** Can be filled in once: saving locks it. */
  readonly fillable: boolean;
  readonly action?: PersonalInfoAction;
  /** Without one the row can only be read. */
  readonly editor?: PersonalInfoEditor;
}

type Facts = Omit<PersonalInfoRow, "editor" | "enabled" | "fillable">;

export const createRow = (facts: Facts, rule: ProfileFieldRule): PersonalInfoRow => ({
  ...facts,
  enabled: rule.enabled,
  fillable: rule.fillable,
  editor: canEdit(facts, rule) ? createEditor(facts.key) : undefined,
});

/** What may be filled in can't be changed afterwards, not even where the site allows changes. */
const canEdit = ({ value }: Facts, { editable, fillable }: ProfileFieldRule): boolean =>
  fillable ? value === "" : editable;

/** Saved for good: only the support can correct it. */
export const isLocked = ({ editor, fillable }: PersonalInfoRow): boolean => fillable && !editor;

/** The site wants to know it, and the player can tell. */
export const isMissing = ({ enabled, editor, value }: PersonalInfoRow): boolean =>
  enabled && editor !== undefined && value.trim() === "";

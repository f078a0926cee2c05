import type { JsonObject } from "@/core/backend/protocol";
import { tryToRead } from "@/core/parsing/readLenient";
import {
  at,
  boolean,
  integer,
  number,
  object,
  optional,
  required,
  strippedText,
  text,
} from "@/core/parsing/schemas";

/** Something to reach by playing. */
export interface Achievement {
  readonly id: string;
  readonly completed: boolean;
  /** The player hasn't looked at it yet. */
  readonly isNew: boolean;
  /** The player has seen what it looks like unlocked. */
  readonly isOpened: boolean;
  /** What the progress must reach. */
  readonly target?: number;
  readonly progress: number;
  readonly lockedImageUrl: string;
  readonly unlockedImageUrl: string;
  /** Says how to unlock it. */
  readonly lockedText: string;
  readonly unlockedText: string;
  readonly title: string;
  readonly position: number;
}

/** Unlocked, and not looked at since. */
export const isJustUnlocked = ({ completed, isOpened }: Achievement): boolean =>
  completed && !isOpened;

export const needsAttention = (achievement: Achievement): boolean =>
  achievement.isNew || isJustUnlocked(achievement);

/** From 0 to 1; `undefined` if the target is 0 or less. */
export function progressFraction({ progress, target = 1 }: Achievement): number | undefined {
  return target > 0 ? Math.min(1, Math.max(0, progress / target)) : undefined;
}

const readAchievement = object({
  completed: required(boolean()),
  isNew: boolean(),
  isOpened: boolean(true),
  target: at("final", optional(number())),
  progress: at("origin", required(number())),
  lockedImageUrl: at("image_locked_cdn", required(text())),
  unlockedImageUrl: at("image_unlocked_cdn", required(text())),
  lockedText: at("text_locked", required(strippedText())),
  unlockedText: at("text_unlocked", required(strippedText())),
  title: required(strippedText()),
  position: required(integer()),
});

/** Fields that the app doesn't use, though an achievement without them is invalid. */
const checkRest = object({
  enabled: required(boolean()),
  section: required(text()),
  sportId: at("sportId", optional(text())),
});

/** In the order in which the service sends them. Invalid ones are reported and left out. */
export const readAchievements = (raw: JsonObject): readonly Achievement[] =>
  Object.entries(raw).flatMap(([id, fields]) => {
    const read = () => {
      checkRest(fields, id);
      return { id, ...readAchievement(fields, id) };
    };
    return tryToRead(read, "achievements") ?? [];
  });

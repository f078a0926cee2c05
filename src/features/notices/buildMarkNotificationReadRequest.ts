import type { Command } from "@/core/backend/protocol";

/** Tells the backend that the player has seen a message of theirs, by the key that it came under. */
export const buildMarkNotificationReadRequest = (key: string): Command => ({
  command: "mark_as_read_notification",
  params: { notification_id: /^-?\d+$/.test(key) ? Number(key) : 0 },
  rid: `MARK_AS_READ_NOTIFICATION_${key}`,
});

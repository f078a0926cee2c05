import type { Command } from "@/core/backend/protocol";

/** Marks a message of the player's as read. `key` is the one under which the backend lists it. */
export const buildMarkNotificationReadRequest = (key: string): Command => ({
  command: "mark_as_read_notification",
  params: { notification_id: /^-?\d+$/.test(key) ? Number(key) : 0 },
  rid: `MARK_AS_READ_NOTIFICATION_${key}`,
});

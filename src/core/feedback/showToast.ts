import { type ToastRequest, toastQueue } from "./ToastQueue";

export type { ToastType } from "./ToastQueue";

export type ToastOptions = Partial<Omit<ToastRequest, "message">>;

/** Tells the player what has happened, without asking for anything. Texts are translated. */
export function showToast(message: string, options: ToastOptions = {}) {
  const { type = "informing", position = "top", duration = 3000, title, onTap } = options;
  toastQueue.show({ message, type, position, duration, title, onTap });
}

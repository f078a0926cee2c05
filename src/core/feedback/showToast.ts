import { type ToastRequest, toastQueue } from "./ToastQueue";

export type { ToastType } from "./ToastQueue";

export type ToastOptions = Partial<Omit<ToastRequest, "message">>;

/** Shows a short message that disappears by itself. Pass translated texts. */
export function showToast(message: string, options: ToastOptions = {}) {
  const { type = "informing", position = "top", duration = 3000, title, onTap, data } = options;
  toastQueue.show({ message, type, position, duration, title, onTap, data });
}

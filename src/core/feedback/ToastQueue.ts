import type { ReactElement } from "react";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

export type ToastType = "success" | "error" | "informing" | "warning" | "push";

/** A toast to render. Its texts are translated. */
export interface ToastRequest {
  readonly message: string;
  readonly type: ToastType;
  /** The usual title of its type when absent. */
  readonly title?: string;
  /** Rendered instead of the usual card; screen readers still announce the texts. */
  readonly card?: ReactElement;
  readonly position: "top" | "center" | "bottom";
  /** Milliseconds on the screen. */
  readonly duration: number;
  readonly onTap?: () => void;
  /** Where a push message leads: others may have the same texts. */
  readonly data?: Readonly<Record<string, string>>;
  /**
   * Low priority: others are shown first. If one arrives while this toast is visible, this one is shown
   * again afterwards.
   */
  readonly canWait?: boolean;
}

const isSame = (one: ToastRequest, other: ToastRequest) =>
  one.message === other.message &&
  one.title === other.title &&
  one.type === other.type &&
  one.card === other.card &&
  isSameData(one.data, other.data);

const isSameData = (one: ToastRequest["data"] = {}, other: ToastRequest["data"] = {}) => {
  const keys = Object.keys({ ...one, ...other });
  return keys.every((key) => one[key] === other[key]);
};

/** Toasts are shown one after the other, by the shell around all pages. */
export class ToastQueue extends ChangeNotifier {
  /** The toast on the screen, then those that wait. */
  toasts: readonly ToastRequest[] = [];

  private hasHost = false;

  /** Skips a toast that is already waiting. One that is visible stays for its full duration again. */
  show(toast: ToastRequest) {
    const known = this.toasts.findIndex((open) => isSame(open, toast));
    if (known < 0) {
      const all = [...this.toasts, toast];
      this.change([...all.filter((one) => !one.canWait), ...all.filter((one) => one.canWait)]);
    } else if (known === 0) this.startTime();
  }

  dismiss(toast: ToastRequest) {
    this.change(this.toasts.filter((open) => open !== toast));
  }

  /**
   * Called by the shell when it starts to render toasts. Returns a disposer. While nothing renders them,
   * their time doesn't run.
   */
  readonly attach = (): Disposer => {
    this.hasHost = true;
    this.startTime();
    return () => {
      this.hasHost = false;
      this.startTime();
    };
  };

  reset() {
    this.change([]);
  }

  private change(toasts: readonly ToastRequest[]) {
    const isNext = toasts[0] !== this.toasts[0];
    this.toasts = toasts;
    if (isNext) this.startTime();
    this.notify();
  }

  private startTime() {
    const [shown] = this.toasts;
    const hasTime = shown !== undefined && this.hasHost;
    this.own(hasTime ? after(shown.duration, () => this.dismiss(shown)) : () => undefined, "time");
  }
}

export const toastQueue = new ToastQueue();

import type { ReactElement } from "react";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

export type ToastType = "success" | "error" | "informing" | "warning" | "push";

/** A toast as it is drawn. Its texts are translated. */
export interface ToastRequest {
  readonly message: string;
  readonly type: ToastType;
  /** The usual title of its type when absent. */
  readonly title?: string;
  /** Drawn in place of the usual card; screen readers say the texts. */
  readonly card?: ReactElement;
  readonly position: "top" | "center" | "bottom";
  /** Milliseconds on the screen. */
  readonly duration: number;
  readonly onTap?: () => void;
  /** All others go first, even while it's on the screen: then it comes once more. */
  readonly canWait?: boolean;
}

const isSame = (one: ToastRequest, other: ToastRequest) =>
  one.message === other.message &&
  one.title === other.title &&
  one.type === other.type &&
  one.card === other.card;

/** The toasts that the player has yet to see, one after the other. The frame draws them. */
export class ToastQueue extends ChangeNotifier {
  /** The first one is on the screen. */
  toasts: readonly ToastRequest[] = [];

  private isDrawn = false;

  /** What waits already isn't said twice; what is on the screen stays there for longer. */
  show(toast: ToastRequest) {
    const known = this.toasts.findIndex((open) => isSame(open, toast));
    if (known < 0) {
      const all = [...this.toasts, toast];
      this.change([...all.filter((one) => !one.canWait), ...all.filter((one) => one.canWait)]);
    } else if (known === 0) this.startTime();
  }

  /** Takes the toast away at once. */
  dismiss(toast: ToastRequest) {
    this.change(this.toasts.filter((open) => open !== toast));
  }

  /** The frame says that it draws toasts, until the returned end. Time stands still without it. */
  readonly attach = (): Disposer => {
    this.isDrawn = true;
    this.startTime();
    return () => {
      this.isDrawn = false;
      this.startTime();
    };
  };

  /** As it was at the start. */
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
    const hasTime = shown !== undefined && this.isDrawn;
    this.own(hasTime ? after(shown.duration, () => this.dismiss(shown)) : () => undefined, "time");
  }
}

export const toastQueue = new ToastQueue();

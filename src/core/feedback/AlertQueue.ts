import type { ReactNode } from "react";
import type { Amount } from "@/core/formats/readAmount";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { ColorRole } from "@/core/theme/colorRoles";
import type { MainNavigatorPopupRequest } from "./showMainNavigatorPopup";

/** Colours the title. */
export type AlertSystemStyle = "constructive" | "destructive" | "warning";

export type AlertSystemActionStyle = "cancel" | "constructive" | "destructive" | "ok";

/** One button of an alert. */
export interface AlertSystemAction {
  readonly label: string;
  readonly style: AlertSystemActionStyle;
  /** Runs after the alert has closed, when the button closes it. */
  readonly onPressed?: () => void;
  /** True unless said otherwise. */
  readonly closesDialog?: boolean;
}

/** The sum that it was about, written out, or counted up from 0 before the player's eyes. */
export type ResultSum = {
  /** What it is. */
  readonly caption: string;
} & (
  | { readonly text: string; readonly value?: undefined }
  | { readonly value: Amount; readonly text?: undefined }
);

/** How something ended that the player began. */
export interface AlertResult {
  readonly outcome: "done" | "pending" | "refused";
  readonly amount?: ResultSum;
}

/** An alert as it is drawn. All texts are translated, but for the countdown's, which changes. */
export interface AlertRequest {
  readonly testID: string;
  readonly title: string;
  readonly subtitle?: string;
  /** Stands above the title, and colours it. */
  readonly result?: AlertResult;
  /** From top to bottom. */
  readonly actions: readonly AlertSystemAction[];
  readonly style?: AlertSystemStyle;
  /** The alert closes by itself a second after the count has reached 0. */
  readonly countdownSeconds?: number;
  /** Shown with the argument "seconds". */
  readonly countdownTextKey?: string;
  readonly content?: ReactNode;
  /** What lies over the page behind; the theme's usual barrier when absent. */
  readonly barrierColor?: ColorRole;
  /** Lets the player leave without an answer: by the way back, or a tap beside the alert. */
  readonly onLeft?: () => void;
  /** Drawn in place of the alert's own card. */
  readonly popup?: MainNavigatorPopupRequest;
}

/** The alerts that wait for the player. The frame around all pages draws them. */
export class AlertQueue extends ChangeNotifier {
  /** In the order of the requests: the last one lies on top. */
  alerts: readonly AlertRequest[] = [];

  private isDrawn = false;
  private waiting: (() => void)[] = [];

  /** Resolves once the alert can be seen, which takes until the frame is there. */
  present(alert: AlertRequest): Promise<void> {
    this.change([...this.alerts, alert]);
    return new Promise((resolve) => {
      if (this.isDrawn) resolve();
      else this.waiting.push(resolve);
    });
  }

  close(alert: AlertRequest) {
    this.change(this.alerts.filter((open) => open !== alert));
  }

  /** The frame says that it draws alerts from now on. */
  onFrameReady() {
    this.isDrawn = true;
    for (const resolve of this.waiting.splice(0)) resolve();
  }

  /** As it was at the start. */
  reset() {
    this.isDrawn = false;
    this.waiting = [];
    this.change([]);
  }

  private change(alerts: readonly AlertRequest[]) {
    this.alerts = alerts;
    this.notify();
  }
}

export const alertQueue = new AlertQueue();

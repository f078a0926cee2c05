import type { ReactNode } from "react";
import type { Amount } from "@/core/formats/readAmount";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { ColorRole } from "@/core/theme/colorRoles";
import type { MainNavigatorPopupRequest } from "./showMainNavigatorPopup";

/** An alert's style, which decides the colour of the title. */
export type AlertSystemStyle = "constructive" | "destructive" | "warning";

export type AlertSystemActionStyle = "cancel" | "constructive" | "destructive" | "ok";

export interface AlertSystemAction {
  readonly label: string;
  readonly style: AlertSystemActionStyle;
  /** Runs after the alert has closed, when the button closes it. */
  readonly onPressed?: () => void;
  /** Defaults to true. */
  readonly closesDialog?: boolean;
}

/** The amount shown with an alert's result: as a text, or as a value that is counted up from 0. */
export type ResultSum = {
  /** Label of the amount. */
  readonly caption: string;
} & (
  | { readonly text: string; readonly value?: undefined }
  | { readonly value: Amount; readonly text?: undefined }
);

/** The result of something that the player did. */
export interface AlertResult {
  readonly outcome: "done" | "pending" | "refused";
  readonly amount?: ResultSum;
}

/** An alert to render. All texts are translated, except `countdownTextKey`. */
export interface AlertRequest {
  readonly testID: string;
  readonly title: string;
  readonly subtitle?: string;
  /** Shown as a mark above the title, whose colour it decides. */
  readonly result?: AlertResult;
  /** The buttons, from top to bottom. */
  readonly actions: readonly AlertSystemAction[];
  readonly style?: AlertSystemStyle;
  /** The alert closes by itself a second after the count has reached 0. */
  readonly countdownSeconds?: number;
  /** Shown with the argument "seconds". */
  readonly countdownTextKey?: string;
  readonly content?: ReactNode;
  /** Backdrop colour. Defaults to the theme's. */
  readonly barrierColor?: ColorRole;
  /** Allows closing without an answer, by back gesture or a tap on the backdrop. Called then. */
  readonly onLeft?: () => void;
  /** Rendered instead of the alert's usual card. */
  readonly popup?: MainNavigatorPopupRequest;
}

/** The open alerts. The shell around all pages renders them. */
export class AlertQueue extends ChangeNotifier {
  /** The latest is on top. */
  alerts: readonly AlertRequest[] = [];

  private hasHost = false;
  private waiting: (() => void)[] = [];

  /** Resolves once the alert is rendered: during start-up, when the shell has mounted. */
  present(alert: AlertRequest): Promise<void> {
    this.change([...this.alerts, alert]);
    return new Promise((resolve) => {
      if (this.hasHost) resolve();
      else this.waiting.push(resolve);
    });
  }

  close(alert: AlertRequest) {
    this.change(this.alerts.filter((open) => open !== alert));
  }

  /** Called by the shell when it starts to render alerts. */
  onFrameReady() {
    this.hasHost = true;
    for (const resolve of this.waiting.splice(0)) resolve();
  }

  reset() {
    this.hasHost = false;
    this.waiting = [];
    this.change([]);
  }

  private change(alerts: readonly AlertRequest[]) {
    this.alerts = alerts;
    this.notify();
  }
}

export const alertQueue = new AlertQueue();

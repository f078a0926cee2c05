import { formatLogTime } from "./formatLogTime";

/** The log of a start, from the launch of the app to its first page. */
export class StartupLog {
  readonly lines: string[] = [];

  add(message: string) {
    this.lines.push(`[${formatLogTime(new Date())}] ${message}`);
  }
}

/** The log of the app's latest start. */
export const startupLog = new StartupLog();

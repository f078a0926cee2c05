import { formatLogTime } from "./formatLogTime";

/** The log of a start, from the launch of the app to its first page. */
export class StartupLog {
  readonly lines: string[] = [];

  add(message: string) {
    this.lines.push(`[${formatLogTime(new Date())}] ${message}`);
  }
}

/** The log of this run. */
export const startupLog = new StartupLog();

import { formatLogTime } from "./formatLogTime";

/** What happened on the way from the tap on the icon to the first page, line by line. */
export class StartupLog {
  readonly lines: string[] = [];

  add(message: string) {
    this.lines.push(`[${formatLogTime(new Date())}] ${message}`);
  }
}

/** The log of this run. */
export const startupLog = new StartupLog();

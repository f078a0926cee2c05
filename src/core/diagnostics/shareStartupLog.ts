import { shareTextFile } from "@/core/platform/shareTextFile";
import { formatLogTime } from "./formatLogTime";
import { log } from "./log";
import { startupLog } from "./StartupLog";

/** Hands the log of this start to another app, as "log_2024-05-01_09-05-07.txt". */
export async function shareStartupLog() {
  const stamp = formatLogTime(new Date()).slice(0, 19).replace(" ", "_").replaceAll(":", "-");
  try {
    await shareTextFile(`log_${stamp}.txt`, startupLog.lines.join("\n"));
  } catch (error) {
    log("start-up log", `Not shared: ${error}`);
  }
}

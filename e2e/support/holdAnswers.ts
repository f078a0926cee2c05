import { DelayedResult } from "../../sandbox/DelayedResult";
import type { CommandHandler, World } from "../../sandbox/World";

/** Holds back the answers to a command. Returns a function that lets them arrive. */
export function holdAnswers({ commands }: World, name: string) {
  const carryOut = commands.get(name)!;
  let isHeld = true;
  const answer: CommandHandler = (...request) =>
    isHeld ? new DelayedResult(200, () => answer(...request)) : carryOut(...request);
  commands.set(name, answer);
  return () => {
    isHeld = false;
  };
}

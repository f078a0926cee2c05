import { serveSandbox } from "../../sandbox/serve";
import { restoreSnapshot, type Snapshot, takeSnapshot } from "../../sandbox/snapshot";
import { World } from "../../sandbox/World";

/** The first message from the parent process. */
export interface StartMessage {
  readonly port: number;
  /** State of the sandbox that this one replaces. */
  readonly snapshot?: Snapshot;
}

const snapshotInterval = 200;

async function start({ port, snapshot }: StartMessage) {
  const world = new World({ size: "busy" });
  if (snapshot) restoreSnapshot(world, snapshot);
  await serveSandbox({ port, world });
  world.start();
  let sent = "";
  // Sends the snapshot regularly and not at the end, since an error in the code may end the process at
  // any moment.
  setInterval(() => {
    const snapshot = takeSnapshot(world);
    const text = JSON.stringify(snapshot);
    if (text !== sent) process.send?.(snapshot);
    sent = text;
  }, snapshotInterval);
}

process.once("message", start);
process.once("disconnect", () => process.exit());

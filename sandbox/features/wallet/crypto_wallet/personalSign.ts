import { createHash } from "node:crypto";

const hash = (text: string) => createHash("sha256").update(text).digest("hex");

/** The address of somebody's wallet. */
export const addressOf = (owner: string) => `0x${hash(owner).slice(-40)}`;

/** Stands in for a wallet's signature: no real wallet can reach the sandbox. */
export const personalSign = (text: string, address: string) => `0x${hash(address + text)}`;

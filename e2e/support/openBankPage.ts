import type { FrameLocator } from "playwright-core";
import type { JsonObject } from "../../src/core/backend/protocol";
import type { OpenApp } from "./openApp";

/** Opens the page on which new players of some brands identify themselves through their bank. */
export async function openBankPage({ page, world, openPage }: OpenApp): Promise<FrameLocator> {
  const answer = world.commands.get("get_bluem_token")!({}, world.connect()) as JsonObject;
  const { Token: token } = answer.details as JsonObject;
  await openPage("RegistrationLinkPage", { token: String(token) });
  return page.frameLocator("iframe");
}

import { accountRoutes } from "@/features/account/routes";
import { friends } from "./account/friends";
import { messages } from "./account/messages";
import { work } from "./account/occupation";
import { personalData } from "./account/personalData";
import { reports } from "./account/reports";
import { security } from "./account/security";
import { userPage } from "./account/userPage";
import type { Feature } from "./Feature";

/** The pages about the player's account: personal data, security, messages, friends and reports. */
export const account: readonly Feature[] = [
  { routes: accountRoutes },
  userPage,
  personalData,
  security,
  messages,
  work,
  friends,
  reports,
];

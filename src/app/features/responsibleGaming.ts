/*
 * Puts the features for playing responsibly into one list. The first entry brings the routes for
 * the whole list and some texts but registers no services; the five after it bring services, rows
 * and texts of their own, and no routes.
 */
import { responsibleGamingRoutes } from "@/features/responsible_gaming/routes";
import ar from "@/features/responsible_gaming/texts/ar.json";
import de from "@/features/responsible_gaming/texts/de.json";
import en from "@/features/responsible_gaming/texts/en.json";
import type { Feature } from "./Feature";
import { exclusion } from "./responsible_gaming/exclusion";
import { limits } from "./responsible_gaming/limits";
import { reminders } from "./responsible_gaming/reminders";
import { schedule } from "./responsible_gaming/schedule";
import { session } from "./responsible_gaming/session";

/** Limits, reminders, breaks and self-exclusion. */
export const responsibleGaming: readonly Feature[] = [
  {
    routes: responsibleGamingRoutes,
    texts: {
      en,
      // The imports at the top load German and Arabic with the module, so these functions only
      // hand over objects that are already there.
      de: () => de,
      ar: () => ar,
    },
  },
  limits,
  session,
  exclusion,
  schedule,
  reminders,
];

import type { JsonObject } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";
import { appId } from "@/core/platform/appId";
import { EventCollector } from "@/core/platform/EventCollector";
import { generateUuidV4 } from "@/core/platform/generateUuidV4";
import type { Preferences } from "@/core/platform/Preferences";
import { analyticsUserId } from "./analyticsUser";

/** A tapped element. Missing names are reported as unknown, missing versions as 1.0.0. */
export interface Click {
  readonly id: string;
  readonly name: string;
  readonly type: string;
  readonly version?: string;
  readonly group?: string;
  readonly screen?: { readonly name?: string; readonly version?: string };
  readonly container?: { readonly id?: string; readonly type?: string; readonly name?: string };
  /** The page to which the tap leads. */
  readonly destination?: {
    readonly id: string;
    readonly name?: string;
    readonly version?: string;
  };
  /** Further properties of the tapped element. */
  readonly meta?: {
    readonly element_meta: JsonObject;
    /** Its index among its siblings, from 0. */
    readonly element_index: number;
  };
}

/** One outcome of a bet that was placed. */
export interface PlacedSelection {
  readonly selectionId: number;
  readonly gameId: number;
  readonly marketId?: number;
  readonly sportId?: number;
}

export interface RegistrationResponse {
  readonly code: string | number;
  readonly name: string;
  readonly triggerAction: string;
  /** Whether the player sees any reaction, such as a message. */
  readonly visualElement: boolean;
}

const funnel = {
  funnel_id: "default",
  funnel_session_id: "default",
  funnel_type: "Navigation",
  funnel_variant: "default",
};

const schema = (name: string, version: string) =>
  `iglu:com.rivolo.analytics/${name}/jsonschema/${version}`;

const asText = (id: number | undefined) => (id === undefined ? "" : String(id));

/**
 * Sends screens, taps and bets to Snowplow, each with its own schema. Does nothing on sites that have it
 * switched off.
 */
export class AnalyticsTracker {
  private collector?: EventCollector;
  /** The screen that is shown now. */
  private screen?: { readonly id: string; readonly name: string };

  /** The collector that gets the events; `undefined` on sites that have it switched off. */
  get instance(): EventCollector | undefined {
    const { enabled, prodUrl } = siteConfig().analytics.snowplow;
    if (!enabled || !prodUrl) return undefined;
    this.collector ??= new EventCollector(prodUrl, appId);
    return this.collector;
  }

  trackClick({ id, name, type, version, group, screen, container, destination, meta }: Click) {
    this.send("click", "1-2-0", {
      ui_component: {
        ui_component_type: type,
        ui_component_id: id,
        ui_component_version: version ?? "1.0.0",
        ui_component_name: name,
        ...(group !== undefined && { ui_component_group: group }),
      },
      screen: {
        screen_id: this.screen?.id ?? "unknown",
        screen_version: screen?.version ?? "1.0.0",
        screen_name: screen?.name ?? this.screen?.name ?? "unknown",
        refr_screen_id: null,
        refr_screen_name: null,
        refr_screen_version: null,
      },
      container: {
        container_id: container?.id ?? "unknown",
        container_type: container?.type ?? "Screen",
        container_name: container?.name ?? "Unknown",
      },
      ...(destination && {
        destination_screen: {
          destination_screen_id: destination.id,
          destination_screen_name: destination.name ?? null,
          destination_screen_version: destination.version ?? null,
        },
      }),
      ...(meta && { meta }),
    });
  }

  /** Returns the new screen's id; empty if tracking is off. */
  trackScreenView(name: string): string {
    if (!this.instance) return "";
    const id = generateUuidV4();
    this.send("screen_view", "1-1-0", {
      screen: {
        screen_id: id,
        screen_version: "1.0.0",
        screen_name: name,
        refr_screen_id: this.screen?.id ?? null,
        refr_screen_name: this.screen?.name ?? null,
        refr_screen_version: null,
      },
      funnel,
    });
    this.screen = { id, name };
    return id;
  }

  /** The backend's answer to a registration. */
  trackRegistrationResponse(response: RegistrationResponse) {
    this.send("system_response", "1-1-0", {
      trigger_action: response.triggerAction,
      response_code: String(response.code),
      response_name: response.name,
      triggers_visual_element: response.visualElement,
      screen: {
        screen_id: "registration_screen",
        screen_version: "1.0.0",
        screen_name: "reg_step1|reg_step2",
      },
      funnel,
    });
  }

  /** `swiped` names the selections that were picked by swiping cards. */
  trackDudPlaced(selections: readonly PlacedSelection[], swiped: readonly string[]) {
    this.send("dud_placed", "1-0-0", {
      event_details: selections.map(({ selectionId, gameId, marketId, sportId }) => ({
        market_id: asText(marketId),
        match_id: asText(gameId),
        sport_id: asText(sportId),
        selection_id: asText(selectionId),
        is_tinder: swiped.includes(asText(selectionId)),
      })),
    });
  }

  /** `is_first` marks the first start with tracking on, not the first one after the installation. */
  trackAppOpen(preferences: Preferences) {
    if (!this.instance) return;
    const isFirst = preferences.read(firstOpenKey, true);
    if (isFirst) preferences.save(firstOpenKey, false);
    this.send("app_open", "1-0-0", { is_first: isFirst });
  }

  private send(name: string, version: string, data: JsonObject) {
    const userId = analyticsUserId();
    const user = { schema: schema("contexts_user", "1-0-0"), data: { user_id: userId } };
    this.instance?.track({ schema: schema(name, version), data }, userId ? [user] : []);
  }
}

const firstOpenKey = "IS_FIRST_APP_OPEN";

export const analyticsTracker = new AnalyticsTracker();

package com.rivolo.phone

import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/**
 * Tells the app's JavaScript when the player leaves the app, and hears from it whether the app is
 * locked: see `src/core/platform/thirdPartyScreens.ts`.
 */
class OthersScreensModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("OthersScreens")
    Events("onLeave", "onAbsence")

    OnCreate { OthersScreens.tell = { event -> sendEvent(event) } }
    OnDestroy { OthersScreens.tell = {} }

    Property("hasLeft") { OthersScreens.hasLeft }
    Function("setLocked") { isLocked: Boolean -> OthersScreens.isLocked = isLocked }
  }
}

package com.rivolo.phone

import android.net.Uri
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Checks which app a downloaded package would install: see `src/core/platform/updatePackage.ts`. */
class UpdatePackageModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("UpdatePackage")

    AsyncFunction("isThisApp") { file: String ->
      val context = appContext.reactContext
      val path = Uri.parse(file).path
      // `null` if the file is no valid package.
      val content = path?.let { context?.packageManager?.getPackageArchiveInfo(it, 0) }
      content != null && content.packageName == context?.packageName
    }
  }
}

package com.example.brivolo

import android.content.Intent
import android.os.Bundle
import com.facebook.react.ReactActivity

/** React Native asks the activity what has opened the app, but Android names only what first did. */
abstract class FreshIntentsActivity : ReactActivity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    // Recents starts the app with what first started it: a link or a share that is long done.
    if (savedInstanceState != null || (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) {
      intent = Intent(Intent.ACTION_MAIN)
    }
    markTextFile(intent)
    // react-native-screens ends an app that restores its screens.
    super.onCreate(null)
  }

  // A link or a notification can come to a restored activity before any code of the app hears of it.
  override fun onNewIntent(intent: Intent) {
    markTextFile(intent)
    setIntent(intent)
    super.onNewIntent(intent)
  }

  // The share library looks for words alone in a plain text, and would overlook a file.
  private fun markTextFile(intent: Intent) {
    if (intent.type == "text/plain" && !intent.hasExtra(Intent.EXTRA_TEXT)) {
      intent.type = "application/octet-stream"
    }
  }
}

package com.example.brivolo

/** A PDF that is closed while it is still drawn fails in a thread of its own, which nobody needs by then. */
fun surviveClosedPdfs() {
  val endApp = Thread.getDefaultUncaughtExceptionHandler()
  Thread.setDefaultUncaughtExceptionHandler { thread, error ->
    if (thread.name != "PDF renderer") endApp?.uncaughtException(thread, error)
  }
}

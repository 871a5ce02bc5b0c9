package com.example.brivolo

import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.IOException
import java.net.ProtocolException
import java.net.SocketTimeoutException
import okhttp3.Interceptor
import okhttp3.Protocol
import okhttp3.Response
import okhttp3.internal.http2.ErrorCode
import okhttp3.internal.http2.StreamResetException

/** Changes for which the server wants a GET, and which would each happen twice if they were sent twice. */
private val changesByGet = setOf(
  "/course2Api/ajaxForTrialMessageForApp",
  "/course2Api/requestPaymentReminder",
  "/course2Api/saveTransactionalModelProposal",
  "/course2Api/sendExistingAttachment",
  "/dashboardApi/bookmark",
  "/messageApi/sendMessageAsWhatsappMessage",
  "/needApi/ignoreEnquiry",
  "/providerApi/saveCreditPayment",
  "/registerApi/createHiredReminder",
  // A code is good for one check.
  "/verifyPhone/verifyEmailOtp",
  "/verifyPhone/verifyOtpAjax",
)

/**
 * A change may have been made although its answer is lost. React Native's HTTP client and the upload library would each
 * send it again, unasked, and a message or a class would stand there twice.
 */
class ChangesSentOnce : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    val mayRepeat = request.method == "GET" && request.url.encodedPath !in changesByGet
    if (mayRepeat || isClosed(chain)) return chain.proceed(request)
    try {
      return chain.proceed(request)
    } catch (error: IOException) {
      // What the server has surely not begun may go again.
      if ((error as? StreamResetException)?.errorCode == ErrorCode.REFUSED_STREAM) throw error
      // The upload library begins each call a second time, but a cancelled one can't; the client stops at this error.
      chain.call().cancel()
      throw ProtocolException("The answer is lost")
    }
  }

  /**
   * Some servers close a connection after five idle seconds, and before HTTP/2 only reading tells. OkHttp itself reads
   * after ten at the earliest, and never before a GET. What goes out on a closed one reaches nobody, and is sent anew.
   */
  private fun isClosed(chain: Interceptor.Chain): Boolean {
    val connection = chain.connection()!!
    if (connection.protocol() != Protocol.HTTP_1_1) return false
    val socket = connection.socket()
    return try {
      socket.soTimeout = 1
      socket.getInputStream().read()
      // The end, or a 408 that some servers send before it. Of that a byte is gone now: nobody may read on.
      socket.close()
      true
    } catch (silence: SocketTimeoutException) {
      socket.soTimeout = chain.readTimeoutMillis()
      false
    } catch (error: IOException) {
      true
    }
  }
}

fun sendChangesOnce() {
  OkHttpClientProvider.setOkHttpClientFactory {
    OkHttpClientProvider.createClientBuilder().addNetworkInterceptor(ChangesSentOnce()).build()
  }
}

package com.tavir.staff;

import com.facebook.react.modules.network.OkHttpClientProvider;
import java.io.IOException;
import java.net.ProtocolException;
import java.util.Collections;
import java.util.Map;
import java.util.WeakHashMap;
import okhttp3.Call;
import okhttp3.HttpUrl;
import okhttp3.Interceptor;
import okhttp3.Request;
import okhttp3.Response;

/**
 * Android's HTTP client sends a request again if the connection breaks before the answer. The server
 * may have received it by then, so a new ticket would exist twice. Requests that the app marks fail
 * instead.
 */
final class SendOnce implements Interceptor {
  /** The header that marks them. It doesn't leave the phone. */
  private static final String MARK = "send-once";

  private final Map<Call, HttpUrl> sent = Collections.synchronizedMap(new WeakHashMap<>());

  /** Must run before React Native starts. */
  static void install() {
    OkHttpClientProvider.setOkHttpClientFactory(
        () ->
            OkHttpClientProvider.createClientBuilder()
                .addNetworkInterceptor(new SendOnce())
                .build());
  }

  @Override
  public Response intercept(Chain chain) throws IOException {
    Request request = chain.request();
    if (request.header(MARK) == null) return chain.proceed(request);
    // A redirect goes to another address.
    HttpUrl last = sent.put(chain.call(), request.url());
    // The client never repeats a request after this exception.
    if (request.url().equals(last)) throw new ProtocolException("The connection broke");
    return chain.proceed(request.newBuilder().removeHeader(MARK).build());
  }
}

package com.tavir.staff;

import com.facebook.react.modules.network.OkHttpClientProvider;
import java.io.IOException;
import java.net.Inet6Address;
import java.net.InetAddress;
import java.net.ProtocolException;
import java.net.UnknownHostException;
import java.util.ArrayList;
import java.util.Collections;
import java.util.Comparator;
import java.util.List;
import java.util.Map;
import java.util.WeakHashMap;
import java.util.concurrent.TimeUnit;
import okhttp3.Call;
import okhttp3.ConnectionPool;
import okhttp3.Dns;
import okhttp3.HttpUrl;
import okhttp3.Interceptor;
import okhttp3.OkHttpClient;
import okhttp3.Request;
import okhttp3.Response;

/** The client for all requests of the app on Android. Unlike React Native's, it has no cache. */
final class HttpClient {
  /** Must run before React Native starts. */
  static void install() {
    OkHttpClientProvider.setOkHttpClientFactory(HttpClient::create);
  }

  private static OkHttpClient create() {
    return OkHttpClientProvider.createClientBuilder()
        .dns(HttpClient::findAddresses)
        // Then it tries the server's next address.
        .connectTimeout(15, TimeUnit.SECONDS)
        // A connection doesn't notice that its network is gone, such as after a walk or with the screen
        // off. Each request would wait on it in vain, for up to half an hour.
        .connectionPool(new ConnectionPool(5, 15, TimeUnit.SECONDS))
        // Not less: on slow networks the reply waits behind an upload.
        .pingInterval(60, TimeUnit.SECONDS)
        .addNetworkInterceptor(new SendOnce())
        .build();
  }

  /**
   * IPv4 comes first. In networks whose IPv6 doesn't work, each request would wait for minutes, because
   * the client tries one address after the other.
   */
  private static List<InetAddress> findAddresses(String host) throws UnknownHostException {
    List<InetAddress> addresses = new ArrayList<>(Dns.SYSTEM.lookup(host));
    addresses.sort(Comparator.comparing(address -> address instanceof Inet6Address));
    return addresses;
  }

  /**
   * The client sends a request again if the connection breaks before the answer. The server may have
   * received it by then, so a new ticket would exist twice. Requests that the app marks fail instead.
   */
  private static final class SendOnce implements Interceptor {
    /** The header that marks them. It doesn't leave the phone. */
    private static final String MARK = "send-once";

    private final Map<Call, HttpUrl> sent = Collections.synchronizedMap(new WeakHashMap<>());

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
}

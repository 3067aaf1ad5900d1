const {withMainApplication} = require('expo/config-plugins');

/**
 * In a dead spot, or while the phone sleeps, a connection can end without a word. Without pings all calls would
 * still go over it, and get no answer for up to a quarter of an hour. More of them would end uploads over a
 * slow line, which hold back the answers. A client with the app's context would keep what the service answers on
 * the disk, also after a sign-out.
 */
const CLIENT = `
    OkHttpClientProvider.setOkHttpClientFactory(OkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder()
        // Else a network that swallows what goes to the first address keeps the others from being tried.
        .connectTimeout(10, TimeUnit.SECONDS)
        .pingInterval(60, TimeUnit.SECONDS)
        .addInterceptor { it.proceed(sentOnce(it.request())) }
        .build()
    })
    // Else the hub waits for ever when a dead spot swallows the answer to its first call.
    WebSocketModule.setCustomClientBuilder(object : CustomClientBuilder {
      override fun apply(builder: OkHttpClient.Builder) {
        builder.readTimeout(60, TimeUnit.SECONDS)
      }
    })`;
/**
 * Android sends a call again by itself when the connection breaks before the answer. What the service had made of
 * it by then would be there twice, and only the app can find that out.
 *
 * A connection that breaks at once had ended before: services hang up when nobody calls for a while. Such a call
 * has reached nobody, and goes out again.
 */
const SENT_ONCE = `
private fun sentOnce(request: Request): Request {
  val body = request.body?.takeIf { request.method == "POST" } ?: return request
  val onlyBody = object : RequestBody() {
    private var begin = 0L
    override fun contentType() = body.contentType()
    override fun contentLength() = body.contentLength()
    override fun writeTo(sink: BufferedSink) {
      begin = System.nanoTime()
      body.writeTo(sink)
    }
    override fun isOneShot() = System.nanoTime() - begin > TimeUnit.MILLISECONDS.toNanos(10)
  }
  return request.newBuilder().post(onlyBody).build()
}
`;
const CLIENT_IMPORTS = [
  'com.facebook.react.modules.network.CustomClientBuilder',
  'com.facebook.react.modules.network.OkHttpClientFactory',
  'com.facebook.react.modules.network.OkHttpClientProvider',
  'com.facebook.react.modules.websocket.WebSocketModule',
  'java.util.concurrent.TimeUnit',
  'okhttp3.OkHttpClient',
  'okhttp3.Request',
  'okhttp3.RequestBody',
  'okio.BufferedSink',
];

/** How Android's half of React Native calls the service. */
exports.withClient = config =>
  withMainApplication(config, changed => {
    const {modResults} = changed;
    if (!modResults.contents.includes(CLIENT)) {
      const imports = CLIENT_IMPORTS.map(name => `import ${name}\n`).join('');
      modResults.contents = modResults.contents
        .replace('import android.app.Application\n', `$&${imports}`)
        .replace('super.onCreate()', `$&${CLIENT}`)
        .concat(SENT_ONCE);
    }
    return changed;
  });

package app.tarvelin.client;

import android.content.Intent;
import android.content.pm.ActivityInfo;
import android.graphics.Color;
import android.os.Bundle;
import android.os.SystemClock;
import android.webkit.RenderProcessGoneDetail;
import android.webkit.WebSettings;
import android.webkit.WebView;
import androidx.activity.EdgeToEdge;
import androidx.activity.SystemBarStyle;
import androidx.core.view.WindowCompat;
import androidx.core.view.WindowInsetsControllerCompat;
import androidx.lifecycle.Lifecycle;
import com.getcapacitor.BridgeActivity;
import com.getcapacitor.WebViewListener;
import com.google.firebase.crashlytics.FirebaseCrashlytics;

public class MainActivity extends BridgeActivity {
    /** Up to here every page holds its words. */
    private static final int LARGEST_TEXT_PERCENT = 130;
    /** A web view that dies again within this time would die at each start. */
    private static final long SHORTEST_LIFE_MS = 10_000;
    /** Of the web view before, whose activity has gone with it. */
    private static long lastDeathMs = -SHORTEST_LIFE_MS;

    @Override
    public void onCreate(Bundle savedInstanceState) {
        registerPlugin(AppInstallerPlugin.class);
        registerPlugin(FoldPlugin.class);
        registerPlugin(NativeCallsPlugin.class);
        registerPlugin(PaymentSdkPlugin.class);
        registerPlugin(PhoneNumberPlugin.class);
        registerPlugin(PushTokenPlugin.class);
        dropFieldsOfLink(getIntent());
        // A notification or a link that has opened the app counts once, not again each time that the app comes back.
        boolean isFromHistory = (getIntent().getFlags() & Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0;
        if (savedInstanceState != null || isFromHistory) setIntent(new Intent(Intent.ACTION_MAIN));
        // The bars of the system are clear, with light signs, and the app draws behind them.
        SystemBarStyle clear = SystemBarStyle.dark(Color.TRANSPARENT);
        EdgeToEdge.enable(this, clear, clear);
        super.onCreate(savedInstanceState);
        // Where a game hides them, they come for a moment at a swipe. Up to Android 10 each touch would bring them back.
        WindowCompat.getInsetsController(getWindow(), getWindow().getDecorView())
            .setSystemBarsBehavior(WindowInsetsControllerCompat.BEHAVIOR_SHOW_TRANSIENT_BARS_BY_SWIPE);
    }

    @Override
    protected void onNewIntent(Intent intent) {
        dropFieldsOfLink(intent);
        super.onNewIntent(intent);
    }

    /** A tapped notification is told by its fields, and any web page can add such fields to a link. */
    private static void dropFieldsOfLink(Intent intent) {
        if (intent.getData() != null) intent.replaceExtras((Bundle) null);
    }

    /** Held across, the phone may lie on either side. The plug-in knows only one. */
    @Override
    public void setRequestedOrientation(int orientation) {
        boolean isAcross = orientation == ActivityInfo.SCREEN_ORIENTATION_LANDSCAPE;
        super.setRequestedOrientation(isAcross ? ActivityInfo.SCREEN_ORIENTATION_SENSOR_LANDSCAPE : orientation);
    }

    /** Loads the app's page. */
    @Override
    protected void load() {
        WebView webView = findViewById(com.getcapacitor.android.R.id.webview);
        WebSettings settings = webView.getSettings();
        // A web view drops this header when a script sets it, so the whole view carries it.
        settings.setUserAgentString("Tarvelin v" + BuildConfig.VERSION_CODE);
        // It begins with the text size that the phone is set to, which may be twice the usual one.
        settings.setTextZoom(Math.min(settings.getTextZoom(), LARGEST_TEXT_PERCENT));
        super.load();
        bridge.addWebViewListener(
            new WebViewListener() {
                @Override
                public boolean onRenderProcessGone(WebView view, RenderProcessGoneDetail detail) {
                    // Behind other apps Android needs the memory, so it may end this one. The next start opens it anew.
                    if (!getLifecycle().getCurrentState().isAtLeast(Lifecycle.State.STARTED)) return false;
                    FirebaseCrashlytics.getInstance().recordException(
                        new IllegalStateException(detail.didCrash() ? "The web view has crashed" : "Android has ended the web view")
                    );
                    long now = SystemClock.elapsedRealtime();
                    boolean isSecond = now - lastDeathMs < SHORTEST_LIFE_MS;
                    lastDeathMs = now;
                    if (isSecond) finish();
                    else recreate();
                    return true;
                }
            }
        );
    }
}

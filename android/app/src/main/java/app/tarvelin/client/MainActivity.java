package app.tarvelin.client;

import android.os.Bundle;
import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {
    @Override
    public void onCreate(Bundle savedInstanceState) {
        registerPlugin(NativeCallsPlugin.class);
        super.onCreate(savedInstanceState);
        // A web view drops this header when a script sets it, so the whole view carries it.
        bridge.getWebView().getSettings().setUserAgentString("Tarvelin v" + BuildConfig.VERSION_NAME);
    }
}

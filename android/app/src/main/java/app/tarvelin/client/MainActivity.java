package app.tarvelin.client;

import android.os.Bundle;
import androidx.activity.EdgeToEdge;
import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {
    @Override
    public void onCreate(Bundle savedInstanceState) {
        registerPlugin(NativeCallsPlugin.class);
        registerPlugin(PaymentSdkPlugin.class);
        registerPlugin(PhoneNumberPlugin.class);
        // The bars of the system are clear, and the app draws behind them.
        EdgeToEdge.enable(this);
        super.onCreate(savedInstanceState);
        // A web view drops this header when a script sets it, so the whole view carries it.
        bridge.getWebView().getSettings().setUserAgentString("Tarvelin v" + BuildConfig.VERSION_CODE);
    }
}

package app.tarvelin.client;

import androidx.fragment.app.FragmentActivity;
import org.json.JSONObject;

/**
 * The payment provider's library, as the app uses it. Its implementation comes with the library when the app is
 * packaged, and is named in META-INF/services/app.tarvelin.client.PaymentSdk.
 */
public interface PaymentSdk {
    interface Listener {
        /** A call of the library: "initiate_result", "hide_loader", "process_result" and others. */
        void onCall(String method, String data);
    }

    boolean isInitialised();

    void initiate(FragmentActivity activity, JSONObject payload, Listener listener);

    void process(FragmentActivity activity, JSONObject payload);

    /** True when the library's own page has taken the press. */
    boolean onBackPress();
}

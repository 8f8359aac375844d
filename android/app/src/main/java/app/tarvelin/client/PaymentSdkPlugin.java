package app.tarvelin.client;

import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;
import java.util.Iterator;
import java.util.ServiceLoader;

/** Hands the app's calls on to the payment provider's library, and the library's calls to the app. */
@CapacitorPlugin(name = "PaymentSdk")
public class PaymentSdkPlugin extends Plugin {
    private PaymentSdk sdk;

    @Override
    public void load() {
        Iterator<PaymentSdk> found = ServiceLoader.load(PaymentSdk.class).iterator();
        if (found.hasNext()) sdk = found.next();
    }

    @PluginMethod
    public void isInitialised(PluginCall call) {
        run(call, () -> answer(call, sdk.isInitialised()));
    }

    @PluginMethod
    public void initiate(PluginCall call) {
        run(call, () -> {
            sdk.initiate(getActivity(), call.getObject("payload"), this::tell);
            call.resolve();
        });
    }

    @PluginMethod
    public void process(PluginCall call) {
        run(call, () -> {
            sdk.process(getActivity(), call.getObject("payload"));
            call.resolve();
        });
    }

    @PluginMethod
    public void onBackPress(PluginCall call) {
        run(call, () -> answer(call, sdk.onBackPress()));
    }

    /** The library draws, so it is called where drawing is allowed. */
    private void run(PluginCall call, Runnable work) {
        if (sdk == null) {
            call.reject("This build has no payment library");
            return;
        }
        getActivity().runOnUiThread(() -> {
            try {
                work.run();
            } catch (RuntimeException error) {
                call.reject(error.getMessage());
            }
        });
    }

    private void answer(PluginCall call, boolean value) {
        JSObject answer = new JSObject();
        answer.put("value", value);
        call.resolve(answer);
    }

    private void tell(String method, String data) {
        JSObject news = new JSObject();
        news.put("method", method);
        news.put("data", data);
        notifyListeners("call", news);
    }
}

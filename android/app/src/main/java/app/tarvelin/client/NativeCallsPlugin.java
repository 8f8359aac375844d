package app.tarvelin.client;

import android.content.Context;
import android.content.Intent;
import com.getcapacitor.JSArray;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;

/**
 * The app's own calls to the phone: send(channel, message) answers with the reply list, one value when all went
 * well. A channel that nothing here knows gets no reply, and the app makes an error of that.
 */
@CapacitorPlugin(name = "NativeCalls")
public class NativeCallsPlugin extends Plugin {
    private static final int SMALLEST_TABLET_WIDTH_DP = 600;
    /** The preferences, and the session. */
    private static final String[] STORES = { "CapacitorStorage", "WSSecureStorageSharedPreferences" };

    @PluginMethod
    public void send(PluginCall call) {
        String channel = call.getString("channel", "");
        if (channel.endsWith(".AndroidUtilsAPI.isTablet")) {
            reply(call, getContext().getResources().getConfiguration().smallestScreenWidthDp >= SMALLEST_TABLET_WIDTH_DP);
        } else if (channel.endsWith(".AndroidUtilsAPI.restartApp")) {
            reply(call, true);
            restart();
        } else {
            call.resolve(new JSObject());
        }
    }

    private void reply(PluginCall call, boolean value) {
        JSArray reply = new JSArray();
        reply.put(value);
        JSObject answer = new JSObject();
        answer.put("reply", reply);
        call.resolve(answer);
    }

    private void restart() {
        Intent launch = getContext().getPackageManager().getLaunchIntentForPackage(getContext().getPackageName());
        if (launch == null) return;
        // The plug-ins let Android write a moment later, which would be too late. This waits for it.
        for (String store : STORES) getContext().getSharedPreferences(store, Context.MODE_PRIVATE).edit().commit();
        getContext().startActivity(Intent.makeRestartActivityTask(launch.getComponent()));
        Runtime.getRuntime().exit(0);
    }
}

package app.tarvelin.client;

import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;
import com.google.firebase.messaging.FirebaseMessaging;

/** Says when this phone's push token is gone. The service's own plug-in answers before that. */
@CapacitorPlugin(name = "PushToken")
public class PushTokenPlugin extends Plugin {
    @PluginMethod
    public void remove(PluginCall call) {
        FirebaseMessaging messaging = FirebaseMessaging.getInstance();
        // Else the next start makes a new one, for nobody.
        messaging.setAutoInitEnabled(false);
        messaging
            .deleteToken()
            .addOnSuccessListener(done -> call.resolve())
            .addOnFailureListener(error -> call.reject(error.getMessage()));
    }
}

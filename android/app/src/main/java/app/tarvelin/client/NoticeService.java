package app.tarvelin.client;

import android.content.Context;
import android.content.Intent;
import android.util.Log;
import androidx.annotation.NonNull;
import com.capacitorjs.plugins.localnotifications.LocalNotification;
import com.capacitorjs.plugins.localnotifications.LocalNotificationManager;
import com.capacitorjs.plugins.localnotifications.NotificationStorage;
import com.getcapacitor.Bridge;
import com.getcapacitor.CapConfig;
import com.getcapacitor.JSObject;
import com.google.firebase.messaging.RemoteMessage;
import io.capawesome.capacitorjs.plugins.firebase.messaging.FirebaseMessagingPlugin;
import io.capawesome.capacitorjs.plugins.firebase.messaging.MessagingService;
import java.io.IOException;
import java.io.InputStream;
import java.nio.charset.StandardCharsets;
import java.text.ParseException;
import java.util.Collections;
import java.util.Map;
import java.util.Scanner;
import org.json.JSONArray;
import org.json.JSONException;
import org.json.JSONObject;

/** Tells the player what comes while the app is not in front. All other messages go to the app's pages. */
public class NoticeService extends MessagingService {
    private static final String MESSAGE = "com.google.android.c2dm.intent.RECEIVE";
    /** Where the app's pages keep their preferences, each as JSON. */
    private static final String PREFERENCES = "CapacitorStorage";

    /** Messages with words of their own are drawn in here, without a call of the method below. */
    @Override
    public void handleIntent(Intent intent) {
        if (MESSAGE.equals(intent.getAction()) && !isForPlayer()) return;
        super.handleIntent(intent);
    }

    @Override
    public void onMessageReceived(@NonNull RemoteMessage message) {
        Bridge bridge = FirebaseMessagingPlugin.staticBridge;
        if (bridge != null && bridge.getApp().isActive()) {
            super.onMessageReceived(message);
            return;
        }
        try {
            JSONObject notice = NoticeRule.noticeOf(new JSONArray(readAsset("notices.json")), message.getData(), locale());
            if (notice != null) show(notice, message.getData());
        } catch (IOException | JSONException | ParseException error) {
            Log.e("NoticeService", "A message could not be shown", error);
        }
    }

    /** False from a sign-out on, until the next player can be reached. */
    private boolean isForPlayer() {
        return "\"inUse\"".equals(preference("push_token"));
    }

    private String preference(String key) {
        return getSharedPreferences(PREFERENCES, Context.MODE_PRIVATE).getString(key, "");
    }

    private String locale() {
        String chosen = preference("currentLocale");
        return !chosen.contains("hi") ? "en-US" : chosen.contains("IN") ? "hi-IN" : "hi-US";
    }

    private String readAsset(String name) throws IOException {
        try (InputStream file = getAssets().open(name); Scanner text = new Scanner(file, StandardCharsets.UTF_8.name())) {
            return text.useDelimiter("\\A").next();
        }
    }

    private void show(JSONObject notice, Map<String, String> data) throws JSONException, ParseException {
        JSObject notification = new JSObject();
        notification.put("id", 0);
        notification.put("title", notice.getString("title"));
        notification.put("body", notice.getString("text"));
        notification.put("channelId", notice.getString("channel"));
        notification.put("largeIcon", notice.opt("picture"));
        notification.put("extra", new JSONObject(data).toString());
        new LocalNotificationManager(new NotificationStorage(this), null, this, CapConfig.loadDefault(this)).schedule(
            null,
            Collections.singletonList(LocalNotification.Companion.buildNotificationFromJSObject(notification))
        );
    }
}

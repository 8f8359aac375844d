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
import java.util.Iterator;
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
            JSObject notice = noticeOf(message.getData());
            if (notice != null) show(notice);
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

    /** Reads the same table as the app's pages: notices.json. */
    private JSObject noticeOf(Map<String, String> data) throws IOException, JSONException {
        JSONArray notices = new JSONArray(readAsset("notices.json"));
        for (int i = 0; i < notices.length(); i++) {
            JSONObject row = notices.getJSONObject(i);
            if (!matches(row.getJSONObject("match"), data)) continue;
            String text = textOf(row, "text");
            for (Map.Entry<String, String> field : data.entrySet()) {
                text = text.replace("{" + field.getKey() + "}", field.getValue());
            }
            JSObject notice = new JSObject();
            notice.put("id", 0);
            notice.put("title", textOf(row, "title"));
            notice.put("body", text);
            notice.put("channelId", row.getString("channel"));
            notice.put("largeIcon", row.getString("picture"));
            notice.put("extra", new JSONObject(data).toString());
            return notice;
        }
        return null;
    }

    private static boolean matches(JSONObject match, Map<String, String> data) throws JSONException {
        for (Iterator<String> keys = match.keys(); keys.hasNext(); ) {
            String key = keys.next();
            if (!match.getString(key).equals(data.get(key))) return false;
        }
        return true;
    }

    /** In the language that the player has chosen in the app. */
    private String textOf(JSONObject row, String field) throws JSONException {
        JSONObject texts = row.getJSONObject(field);
        String chosen = preference("currentLocale");
        String locale = !chosen.contains("hi") ? "en-US" : chosen.contains("IN") ? "hi-IN" : "hi-US";
        return texts.getString(locale);
    }

    private String readAsset(String name) throws IOException {
        try (InputStream file = getAssets().open(name); Scanner text = new Scanner(file, StandardCharsets.UTF_8.name())) {
            return text.useDelimiter("\\A").next();
        }
    }

    private void show(JSObject notice) throws ParseException {
        new LocalNotificationManager(new NotificationStorage(this), null, this, CapConfig.loadDefault(this)).schedule(
            null,
            Collections.singletonList(LocalNotification.Companion.buildNotificationFromJSObject(notice))
        );
    }
}

package app.tarvelin.client;

import java.util.Iterator;
import java.util.Map;
import java.util.regex.Matcher;
import java.util.regex.Pattern;
import org.json.JSONArray;
import org.json.JSONException;
import org.json.JSONObject;

/** The notification for a message. The app's pages have the same rule in noticeOf.ts, and noticeCases.json holds both to it. */
final class NoticeRule {
    private static final Pattern FIELD = Pattern.compile("\\{(\\w+)\\}");

    private NoticeRule() {}

    /** Null when the message has none. `notices` is the table of notices.json. */
    static JSONObject noticeOf(JSONArray notices, Map<String, String> data, String locale) throws JSONException {
        for (int i = 0; i < notices.length(); i++) {
            JSONObject row = notices.getJSONObject(i);
            if (!matches(row.getJSONObject("match"), data)) continue;
            JSONObject notice = new JSONObject();
            notice.put("title", row.getJSONObject("title").getString(locale));
            notice.put("text", fill(row.getJSONObject("text").getString(locale), data));
            notice.put("channel", row.getString("channel"));
            notice.put("picture", row.opt("picture"));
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

    private static String fill(String text, Map<String, String> data) {
        Matcher fields = FIELD.matcher(text);
        StringBuffer filled = new StringBuffer();
        while (fields.find()) {
            String value = data.get(fields.group(1));
            fields.appendReplacement(filled, Matcher.quoteReplacement(value == null ? "" : value));
        }
        return fields.appendTail(filled).toString();
    }
}

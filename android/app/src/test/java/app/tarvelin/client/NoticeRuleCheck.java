package app.tarvelin.client;

import java.nio.file.Files;
import java.nio.file.Path;
import java.util.HashMap;
import java.util.Iterator;
import java.util.Map;
import java.util.Objects;
import org.json.JSONArray;
import org.json.JSONObject;

/** Holds the rule to the cases that the app's pages pass too. Called with the table of notices and that of cases. */
public final class NoticeRuleCheck {
    public static void main(String[] files) throws Exception {
        JSONArray notices = new JSONArray(Files.readString(Path.of(files[0])));
        JSONArray cases = new JSONArray(Files.readString(Path.of(files[1])));
        int failed = 0;
        for (int i = 0; i < cases.length(); i++) {
            JSONObject row = cases.getJSONObject(i);
            JSONObject notice = NoticeRule.noticeOf(notices, textsOf(row.getJSONObject("data")), row.getString("locale"));
            if (Objects.equals(notice, row.opt("notice"))) continue;
            failed++;
            System.err.println("Notice for " + row.getString("name") + ": " + notice + " instead of " + row.opt("notice"));
        }
        System.out.println("Notices: " + (cases.length() - failed) + " of " + cases.length() + " cases hold");
        if (failed > 0) System.exit(1);
    }

    private static Map<String, String> textsOf(JSONObject data) throws Exception {
        Map<String, String> texts = new HashMap<>();
        for (Iterator<String> keys = data.keys(); keys.hasNext(); ) {
            String key = keys.next();
            texts.put(key, data.getString(key));
        }
        return texts;
    }
}

package org.json;

import java.util.regex.Matcher;
import java.util.regex.Pattern;

/** Reads objects, lists, texts and null. */
final class JsonReader {
    private static final Pattern TOKEN = Pattern.compile("[{}\\[\\]]|\"((?:[^\"\\\\]|\\\\.)*)\"|null");
    private final Matcher tokens;

    JsonReader(String text) {
        tokens = TOKEN.matcher(text);
    }

    Object read() throws JSONException {
        if (!tokens.find()) throw new JSONException("The text ends too soon");
        switch (tokens.group()) {
            case "{":
                JSONObject object = new JSONObject();
                for (Object key = read(); key != null; key = read()) object.put((String) key, read());
                return object;
            case "[":
                JSONArray array = new JSONArray();
                for (Object value = read(); value != null; value = read()) array.values.add(value);
                return array;
            case "}":
            case "]":
            case "null":
                return null;
            default:
                return tokens.group(1).replaceAll("\\\\(.)", "$1");
        }
    }
}

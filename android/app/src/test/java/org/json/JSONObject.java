package org.json;

import java.util.Iterator;
import java.util.LinkedHashMap;
import java.util.Map;

/** As much of Android's own class as the app's Java needs, for checks without Android. */
public class JSONObject {
    private final Map<String, Object> values = new LinkedHashMap<>();

    public JSONObject() {}

    public JSONObject(Map<?, ?> values) {
        values.forEach((key, value) -> this.values.put((String) key, value));
    }

    public Iterator<String> keys() {
        return values.keySet().iterator();
    }

    public Object opt(String key) {
        return values.get(key);
    }

    public String getString(String key) throws JSONException {
        return String.valueOf(get(key));
    }

    public JSONObject getJSONObject(String key) throws JSONException {
        return (JSONObject) get(key);
    }

    /** Android removes the key when there is no value. */
    public JSONObject put(String key, Object value) throws JSONException {
        if (value == null) values.remove(key);
        else values.put(key, value);
        return this;
    }

    @Override
    public boolean equals(Object other) {
        return other instanceof JSONObject && values.equals(((JSONObject) other).values);
    }

    @Override
    public int hashCode() {
        return values.hashCode();
    }

    @Override
    public String toString() {
        return values.toString();
    }

    private Object get(String key) throws JSONException {
        if (!values.containsKey(key)) throw new JSONException("No value for " + key);
        return values.get(key);
    }
}

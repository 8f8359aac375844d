package org.json;

import java.util.ArrayList;
import java.util.List;

public class JSONArray {
    final List<Object> values = new ArrayList<>();

    public JSONArray() {}

    public JSONArray(String text) throws JSONException {
        values.addAll(((JSONArray) new JsonReader(text).read()).values);
    }

    public int length() {
        return values.size();
    }

    public JSONObject getJSONObject(int index) throws JSONException {
        return (JSONObject) values.get(index);
    }

    public JSONArray put(boolean value) {
        values.add(value);
        return this;
    }
}

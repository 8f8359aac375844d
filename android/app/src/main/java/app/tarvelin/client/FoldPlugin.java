package app.tarvelin.client;

import androidx.core.content.ContextCompat;
import androidx.core.util.Consumer;
import androidx.window.java.layout.WindowInfoTrackerCallbackAdapter;
import androidx.window.layout.FoldingFeature;
import androidx.window.layout.WindowInfoTracker;
import androidx.window.layout.WindowLayoutInfo;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;

/** Tells whether the screen has a fold or a hinge, also while it lies flat, of which a web view knows nothing. */
@CapacitorPlugin(name = "Fold")
public class FoldPlugin extends Plugin {
    private final Consumer<WindowLayoutInfo> listener = this::onLayout;
    private WindowInfoTrackerCallbackAdapter windows;

    @Override
    public void load() {
        windows = new WindowInfoTrackerCallbackAdapter(WindowInfoTracker.getOrCreate(getContext()));
    }

    /** The present state comes as the first event. */
    @PluginMethod
    public void watch(PluginCall call) {
        // A page that was loaded anew asks again, and a listener that stays would not be told again.
        windows.removeWindowLayoutInfoListener(listener);
        windows.addWindowLayoutInfoListener(getActivity(), ContextCompat.getMainExecutor(getContext()), listener);
        call.resolve();
    }

    @Override
    protected void handleOnDestroy() {
        windows.removeWindowLayoutInfoListener(listener);
    }

    private void onLayout(WindowLayoutInfo layout) {
        JSObject news = new JSObject();
        news.put("hasFold", layout.getDisplayFeatures().stream().anyMatch(FoldingFeature.class::isInstance));
        notifyListeners("change", news);
    }
}

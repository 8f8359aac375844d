package app.tarvelin.client;

import android.app.PendingIntent;
import android.content.ActivityNotFoundException;
import android.content.BroadcastReceiver;
import android.content.Context;
import android.content.Intent;
import android.content.IntentFilter;
import android.content.pm.PackageInfo;
import android.content.pm.PackageInstaller;
import android.content.pm.PackageManager;
import android.content.pm.Signature;
import android.net.Uri;
import android.os.Build;
import android.provider.Settings;
import androidx.activity.result.ActivityResult;
import androidx.core.content.ContextCompat;
import androidx.core.content.IntentCompat;
import androidx.core.content.pm.PackageInfoCompat;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.ActivityCallback;
import com.getcapacitor.annotation.CapacitorPlugin;
import java.io.File;
import java.io.FileInputStream;
import java.io.IOException;
import java.io.InputStream;
import java.io.OutputStream;
import java.util.Arrays;
import java.util.HashSet;
import java.util.Set;

/** Hands a newer version of this app to Android, and no other package. */
@CapacitorPlugin(name = "AppInstaller")
public class AppInstallerPlugin extends Plugin {
    private static final String PROGRESS = "app.tarvelin.client.INSTALL_PROGRESS";
    private static final int PART_BYTES = 64 * 1024;

    private PluginCall install;
    private BroadcastReceiver progress;

    /** Says where the package goes. No path: the player does not let this app install. */
    @PluginMethod
    public void prepare(PluginCall call) {
        if (mayInstall()) {
            answerPlace(call);
            return;
        }
        Uri app = Uri.parse("package:" + getContext().getPackageName());
        try {
            startActivityForResult(call, new Intent(Settings.ACTION_MANAGE_UNKNOWN_APP_SOURCES, app), "onPermission");
        } catch (ActivityNotFoundException error) {
            call.reject("This phone has no page on which the player could let the app install", "PERMISSION_NOT_GRANTED_ERROR");
        }
    }

    @ActivityCallback
    private void onPermission(PluginCall call, ActivityResult result) {
        if (call != null) answerPlace(call);
    }

    /** Settles when the player says no. After a yes Android ends the app. */
    @PluginMethod
    public void install(PluginCall call) {
        finish();
        install = call;
        File file = place();
        try {
            if (!isNewerVersionOfThisApp(file)) {
                fail("CHECKSUM_ERROR", "The package is not a newer version of this app");
                return;
            }
            listen();
            hand(file);
        } catch (IOException | PackageManager.NameNotFoundException | RuntimeException error) {
            fail("INTERNAL_ERROR", "The package could not be handed to Android: " + error);
        } finally {
            file.delete();
        }
    }

    @Override
    protected void handleOnDestroy() {
        if (progress != null) getContext().unregisterReceiver(progress);
        progress = null;
    }

    /** Older phones ask for it in the installer itself. */
    private boolean mayInstall() {
        return Build.VERSION.SDK_INT < Build.VERSION_CODES.O || getContext().getPackageManager().canRequestPackageInstalls();
    }

    private void answerPlace(PluginCall call) {
        JSObject answer = new JSObject();
        if (mayInstall()) answer.put("path", Uri.fromFile(place()).toString());
        call.resolve(answer);
    }

    /** No other app can reach this folder, so what was looked at is what gets installed. */
    private File place() {
        return new File(getContext().getNoBackupFilesDir(), "update.apk");
    }

    @SuppressWarnings("deprecation")
    private boolean isNewerVersionOfThisApp(File file) throws PackageManager.NameNotFoundException {
        PackageManager packages = getContext().getPackageManager();
        // The newer flag gives nothing for files on Android 9.
        PackageInfo offered = packages.getPackageArchiveInfo(file.getPath(), PackageManager.GET_SIGNATURES);
        PackageInfo installed = packages.getPackageInfo(getContext().getPackageName(), PackageManager.GET_SIGNATURES);
        return offered != null
            && installed.packageName.equals(offered.packageName)
            && PackageInfoCompat.getLongVersionCode(offered) > PackageInfoCompat.getLongVersionCode(installed)
            && isSignedAlike(offered.signatures, installed.signatures);
    }

    private static boolean isSignedAlike(Signature[] offered, Signature[] installed) {
        if (offered == null || installed == null || installed.length == 0) return false;
        Set<Signature> ours = new HashSet<>(Arrays.asList(installed));
        return ours.equals(new HashSet<>(Arrays.asList(offered)));
    }

    private void hand(File file) throws IOException {
        PackageInstaller installer = getContext().getPackageManager().getPackageInstaller();
        PackageInstaller.SessionParams params = new PackageInstaller.SessionParams(PackageInstaller.SessionParams.MODE_FULL_INSTALL);
        params.setAppPackageName(getContext().getPackageName());
        int id = installer.createSession(params);
        try (PackageInstaller.Session session = installer.openSession(id)) {
            try (InputStream from = new FileInputStream(file); OutputStream to = session.openWrite("app", 0, file.length())) {
                byte[] part = new byte[PART_BYTES];
                for (int count = from.read(part); count > 0; count = from.read(part)) to.write(part, 0, count);
                session.fsync(to);
            }
            // Android writes into the intent what has happened.
            int flags = PendingIntent.FLAG_UPDATE_CURRENT | (Build.VERSION.SDK_INT >= Build.VERSION_CODES.S ? PendingIntent.FLAG_MUTABLE : 0);
            Intent told = new Intent(PROGRESS).setPackage(getContext().getPackageName());
            session.commit(PendingIntent.getBroadcast(getContext(), id, told, flags).getIntentSender());
        } catch (IOException | RuntimeException error) {
            // Else what it has written fills a phone that had no room for it.
            installer.abandonSession(id);
            throw error;
        }
    }

    private void listen() {
        if (progress != null) return;
        progress = new BroadcastReceiver() {
            @Override
            public void onReceive(Context context, Intent intent) {
                int status = intent.getIntExtra(PackageInstaller.EXTRA_STATUS, PackageInstaller.STATUS_FAILURE);
                if (status == PackageInstaller.STATUS_PENDING_USER_ACTION) {
                    ask(IntentCompat.getParcelableExtra(intent, Intent.EXTRA_INTENT, Intent.class));
                } else if (status == PackageInstaller.STATUS_SUCCESS || status == PackageInstaller.STATUS_FAILURE_ABORTED) {
                    finish();
                } else {
                    String reason = intent.getStringExtra(PackageInstaller.EXTRA_STATUS_MESSAGE);
                    fail("INTERNAL_ERROR", "Android has not installed the package: " + reason);
                }
            }
        };
        ContextCompat.registerReceiver(getContext(), progress, new IntentFilter(PROGRESS), ContextCompat.RECEIVER_NOT_EXPORTED);
    }

    private void ask(Intent question) {
        try {
            getActivity().startActivity(question);
        } catch (RuntimeException error) {
            fail("INTERNAL_ERROR", "Android could not ask whether to install: " + error);
        }
    }

    private void finish() {
        if (install != null) install.resolve();
        install = null;
    }

    private void fail(String code, String reason) {
        if (install != null) install.reject(reason, code);
        install = null;
    }
}

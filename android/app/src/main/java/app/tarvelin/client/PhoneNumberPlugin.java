package app.tarvelin.client;

import android.app.Activity;
import android.content.BroadcastReceiver;
import android.content.Context;
import android.content.Intent;
import android.content.IntentFilter;
import androidx.activity.result.ActivityResult;
import androidx.activity.result.ActivityResultLauncher;
import androidx.activity.result.IntentSenderRequest;
import androidx.activity.result.contract.ActivityResultContracts;
import androidx.activity.result.contract.ActivityResultContracts.StartIntentSenderForResult;
import androidx.core.content.ContextCompat;
import androidx.core.content.IntentCompat;
import com.getcapacitor.JSObject;
import com.getcapacitor.Logger;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;
import com.google.android.gms.auth.api.identity.GetPhoneNumberHintIntentRequest;
import com.google.android.gms.auth.api.identity.Identity;
import com.google.android.gms.auth.api.phone.SmsRetriever;
import com.google.android.gms.common.api.ApiException;
import com.google.android.gms.common.api.CommonStatusCodes;
import com.google.android.gms.common.api.Status;

/** Saves the player typing: picks one of the phone's numbers, and hands on messages that they let the app read. */
@CapacitorPlugin(name = "PhoneNumber")
public class PhoneNumberPlugin extends Plugin {
    private ActivityResultLauncher<IntentSenderRequest> numberPicker;
    private ActivityResultLauncher<Intent> consentAsker;
    private PluginCall pick;
    private BroadcastReceiver messages;

    @Override
    public void load() {
        numberPicker = bridge.registerForActivityResult(new StartIntentSenderForResult(), this::onPicked);
        consentAsker = bridge.registerForActivityResult(new ActivityResultContracts.StartActivityForResult(), this::onConsent);
    }

    @PluginMethod
    public void pick(PluginCall call) {
        pick = call;
        Identity.getSignInClient(getActivity())
            .getPhoneNumberHintIntent(GetPhoneNumberHintIntentRequest.builder().build())
            .addOnSuccessListener(intent -> numberPicker.launch(new IntentSenderRequest.Builder(intent).build()))
            .addOnFailureListener(this::failPick);
    }

    private void onPicked(ActivityResult result) {
        if (pick == null) return;
        Intent data = result.getData();
        // A list that could not be shown ends as if the player had closed it.
        if (data != null && StartIntentSenderForResult.ACTION_INTENT_SENDER_REQUEST.equals(data.getAction())) {
            failPick("the list did not open");
            return;
        }
        JSObject answer = new JSObject();
        if (result.getResultCode() == Activity.RESULT_OK) {
            try {
                answer.put("number", Identity.getSignInClient(getActivity()).getPhoneNumberFromIntent(data));
            } catch (ApiException error) {
                failPick(error);
                return;
            }
        }
        pick.resolve(answer);
        pick = null;
    }

    private void failPick(Object reason) {
        if (pick != null) pick.reject("The phone's numbers could not be offered: " + reason);
        pick = null;
    }

    @PluginMethod
    public void startReading(PluginCall call) {
        stopReading();
        messages = new BroadcastReceiver() {
            @Override
            public void onReceive(Context context, Intent intent) {
                Status status = IntentCompat.getParcelableExtra(intent, SmsRetriever.EXTRA_STATUS, Status.class);
                if (status == null) return;
                if (status.getStatusCode() == CommonStatusCodes.SUCCESS) {
                    ask(IntentCompat.getParcelableExtra(intent, SmsRetriever.EXTRA_CONSENT_INTENT, Intent.class));
                } else {
                    waitForMessage();
                }
            }
        };
        // Only the phone's own service may send these.
        ContextCompat.registerReceiver(
            getContext(),
            messages,
            new IntentFilter(SmsRetriever.SMS_RETRIEVED_ACTION),
            SmsRetriever.SEND_PERMISSION,
            null,
            ContextCompat.RECEIVER_EXPORTED
        );
        waitForMessage();
        call.resolve();
    }

    @PluginMethod
    public void stopReading(PluginCall call) {
        stopReading();
        call.resolve();
    }

    @Override
    protected void handleOnDestroy() {
        stopReading();
    }

    private void ask(Intent question) {
        try {
            consentAsker.launch(question);
        } catch (RuntimeException error) {
            Logger.warn("PhoneNumber", "The player could not be asked for the message: " + error);
        }
    }

    private void onConsent(ActivityResult result) {
        if (result.getResultCode() == Activity.RESULT_OK && result.getData() != null) {
            JSObject message = new JSObject();
            message.put("text", result.getData().getStringExtra(SmsRetriever.EXTRA_SMS_MESSAGE));
            notifyListeners("message", message);
        }
        if (messages != null) waitForMessage();
    }

    /** The service waits for one message, and for five minutes at most. */
    private void waitForMessage() {
        SmsRetriever.getClient(getContext()).startSmsUserConsent(null);
    }

    private void stopReading() {
        if (messages == null) return;
        getContext().unregisterReceiver(messages);
        messages = null;
    }
}

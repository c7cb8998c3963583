/*
 * Takes the result of a log-in and leads on from it. A success stores the user's data and switches
 * to the loading panel. A failed external log-in is repeated without the games account, and any
 * other failure is sorted by its code: another try, a permanent refusal, or the offer of a new
 * team. The dialogs' handlers then restart booting, open the store page or leave the game.
 */
using Zendria.Client.Backend;
using Zendria.Client.Backend.Failures;
using Zendria.Core.Records;

namespace Zendria.Client.FrontEnd.Boot;

// What comes of a log-in. Whatever goes wrong, there is a button that leads on.
public sealed partial class BootPanel
{
    /// <summary>
    /// True means that the event is dealt with. Everything but the two log-in results is left to
    /// others.
    /// </summary>
    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        switch (args.type)
        {
            case MasterClient.ClientEventType.LoginOK:
                OnLogin();
                return true;
            case MasterClient.ClientEventType.LoginFail:
                OnLoginFailure(args.message);
                return true;
            default:
                return false;
        }
    }

    private static void OnLogin()
    {
        // The session may be gone by the time its event arrives, and then there is nothing to
        // store.
        if (StaticData.masterClient is not { } session) return;
        StaticData.autologinOverride = false;
        Settings["login.saved-username"].AsString = session.Username;
        Settings["login.manual-login"].AsBool = false;
        UIManager.SaveLoginInfo(session.StoredLoginInfo);
        EngineLog.Info("Switching to loading state...");
        UIManager.SwitchToPanel("loading");
        Qovlytics.SetUserID(session.UserID);
        Qovlytics.Log(QAEv.LoginSuccess, ClientReport.OfUser(session));
    }

    private void OnLoginFailure(string message)
    {
        if (_authType != MasterClient.ExternalAuthType.Unknown)
        {
            // Saved before the restart, so LogIn passes over the games account and the same
            // failure can't come round again.
            Settings["auth.skip-social"].AsBool = true;
            Settings.Save();
            EngineLog.Error("Social login failed, retrying without social...");
            StartBooting(null);
            return;
        }
        var code = MasterClient.GetErrorCodeFrom(message);
        EngineLog.Error($"Login error code = {code}, recoverable = {code >= RefusalCode.Faults}");
        Qovlytics.Log(QAEv.LoginFail, ClientReport.With("login.errorMsg", message));
        switch (code)
        {
            // Tested first, so a code from Faults upwards never reaches the range below.
            case >= RefusalCode.Faults: OnFailure(code, message); break;
            // Codes 1000 to 1099. PermanentFailQuitHandler treats 1001 differently from the
            // others.
            case >= 1000 and < 1100: OnPermanentFailure(code); break;
            default: OnUnrecoverableAccountFailure(code); break;
        }
    }

    /// <summary>Another try may help.</summary>
    private void OnFailure(int code, string error = "")
    {
        // The failed session is stopped and dropped, and the next try builds its own.
        StaticData.masterClient?.Stop();
        StaticData.masterClient = null;
        View.ShowRetry();
        // Only a server that the player has named is waited for, and only with codes up to
        // NoServer. The message then says that the game keeps trying.
        var isAway = NamedServer.Address is not null && code <= RefusalCode.NoServer;
        var message = UIManager.DialogMgr.ShowMessageBox(Describe(code, "SV_ERROR_LOGIN_RECOVERABLE", isAway ? "BOOT_KEEPS_TRYING" : "BOOT_WAY_HOME", error));
        // The dialog's id goes along, so that WaitForServer can close it when the server answers.
        if (isAway) _boot = StartRoutine(WaitForServer(message));
    }

    private void OnPermanentFailure(int code)
    {
        // The saved server directory is emptied, so the next try doesn't go by it.
        ServerDirectory.Saved.AsString = "";
        Settings.Save();
        View.ShowRetry();
        UIManager.DialogMgr.ShowMessageBox(
            Describe(code, "SV_ERROR_PERMANENT"), LocMan.Get("DLG_OK"), PermanentFailQuitHandler, forwardedData: $"{code:D4}");
    }

    /// <summary>The backend doesn't know the user any more, or doesn't want him.</summary>
    private void OnUnrecoverableAccountFailure(int code)
    {
        Qovlytics.Log(QAEv.LoginUnrecoverableAccount, ClientReport.With("request.errorCode", code));
        // The plus binds tighter than the ??, so the number is added only to the general text.
        // Code 42 without a text of its own ends in [0042], and zero or less adds nothing.
        OfferNewTeam(ErrorText.Find(code) ?? LocMan.Get("SV_ERROR_LOGIN_UNRECOVERABLE") + (code > 0 ? $"\n[{code:D4}]" : ""));
    }

    /// <summary>
    /// Also used by LogIn, for a saved login that belongs to another computer.
    /// </summary>
    private void OfferNewTeam(string reason)
    {
        UIManager.DialogMgr.ShowMessageBox(reason);
        UIManager.DialogMgr.ShowQuestionBox(LocMan.Get("SV_ERROR_LOGIN_AS_GUEST"), RetryWithNewAccountHandler);
    }

    /// <param name="wayOut">What else can be done by who doesn't play at home.</param>
    private static string Describe(int code, string usualKey, string wayOut = "BOOT_WAY_HOME", string error = "")
    {
        // A text made for this code is preferred. Otherwise the usual one gets the code in four
        // digits.
        var reason = ErrorText.FindForLogin(code, error) ?? $"{LocMan.Get(usualKey)} [{code:D4}]";
        return NamedServer.Address is null ? reason : $"{reason}\n\n{LocMan.Format(wayOut, NamedServer.Source)}";
    }

    private void PermanentFailQuitHandler(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        // The code comes as text in the form that OnPermanentFailure gave it, so the two must keep
        // the same format.
        if (forwardedData is "1001") UIManager.OpenStorePage();
        else UIManager.instance?.ExitGame();
    }

    private void RetryWithNewAccountHandler(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        if (result != DialogManager.DialogResult.Yes)
        {
            UIManager.instance?.ExitGame();
            return;
        }
        // The saved login has to go before booting restarts, or LogIn would find it and fail in
        // the same way.
        SavedLogin.Forget();
        Settings.Save();
        StartBooting(null);
    }
}

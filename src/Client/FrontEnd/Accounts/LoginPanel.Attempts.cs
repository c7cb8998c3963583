/*
 * Runs a login from the click to its outcome. The click handlers check the input and pass Begin a
 * way to connect; Begin locks the form, starts a session and connects. The answer comes back later
 * through HandleMasterClientEvent, which leads to OnLogin or OnLoginFailure. IsBusy turns further
 * clicks away in between.
 */
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Boot;
using Zendria.Client.MatchNetwork;

namespace Zendria.Client.FrontEnd.Accounts;

// One attempt at a time. Whatever comes of it arrives as an event of its session.
public sealed partial class LoginPanel
{
    /// <summary>
    /// Typed as the username, in any case and with blanks around it, this starts a debug match
    /// instead of a login.
    /// </summary>
    private const string DebugUser = "quorbidex";

    /// <summary>
    /// Kept from Begin for the reports, which are written when the answer arrives. Empty for guests
    /// and Facebook logins.
    /// </summary>
    private string _loginUsername = "";

    /// <summary>
    /// The spinner stops as soon as the login succeeds, so _loggedIn has to keep the form shut
    /// while the panels change.
    /// </summary>
    private bool IsBusy => View.Spinner.IsSpinning || _loggedIn;

    public void OnLoginClick()
    {
        if (IsBusy) return;
        var (username, password) = (View.Username.Text, View.Password.Text);
        // Tested before the empty fields, since this name needs no password.
        if (username.Trim().Equals(DebugUser, StringComparison.OrdinalIgnoreCase))
        {
            GameBootstrapper.replay = null;
            UIManager.instance?.StartDebugMatch();
        }
        else if (username.Length == 0) Tell("LOGIN_USERNAME_EMPTY");
        else if (password.Length == 0) Tell("LOGIN_PASSWORD_EMPTY");
        else Begin(username, session => session.ConnectWithUsernamePassword(username, password));
    }

    public void OnGuestLogin()
    {
        if (!IsBusy) Begin("", static session => session.ConnectAsGuest());
    }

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

    private static void Tell(string key) => UIManager.DialogMgr.ShowMessageBox(LocMan.Get(key));

    /// <summary>
    /// Locks and spins before it connects, so that a failure reported during connect still finds
    /// something to unlock. The server is saved here too, so the one last used is remembered even
    /// if nobody touched the dropdown.
    /// </summary>
    private void Begin(string username, Action<MasterClient> connect)
    {
        if (StaticData.selectedServer is null)
        {
            // A session without a server would end the search for one.
            UIManager.DialogMgr.ShowMessageBox(LocMan.Get("LOGIN_REJECTED") + LocMan.Get("LOGIN_NO_SERVER"));
            return;
        }
        _loginUsername = username;
        View.SetLocked(true);
        View.Spinner.StartSpinning();
        SaveSelectedServer();
        var session = BootPanel.StartSession();
        EngineLog.Info("Starting login...");
        connect(session);
    }

    /// <summary>
    /// Undoes what Begin did to the form. After a success the fields stay locked until
    /// PrepareToShow calls this.
    /// </summary>
    private void Unlock()
    {
        View.SetLocked(false);
        View.Spinner.StopSpinning();
    }

    private void OnLogin()
    {
        if (StaticData.masterClient is not { } session) return;
        View.Spinner.StopSpinning(LocMan.Get("LOGIN_WELCOME"));
        StaticData.autologinOverride = false;
        // Whoever logs out finds an empty form.
        (StaticData.registeredUsername, StaticData.registeredPassword) = ("", "");
        Settings["login.saved-username"].AsString = session.Username;
        // With this off, InternalAwake stops after binding the buttons.
        Settings["login.manual-login"].AsBool = false;
        Settings.Save();
        View.Footer.FadeOut();
        UIManager.SaveLoginInfo(session.StoredLoginInfo);
        EngineLog.Info("Switching to loading state...");
        UIManager.SwitchToPanel("loading");
        _loggedIn = true;
        var report = ClientReport.With("user.username", _loginUsername);
        report["user.userId"] = session.UserID;
        Qovlytics.Log(QAEv.LoginSuccess, report);
        session.RequestScoreboardReload();
    }

    /// <summary>
    /// Also called directly when the social relogin is refused. A message without a text of its own
    /// is shown as it came.
    /// </summary>
    private void OnLoginFailure(string message)
    {
        Unlock();
        UIManager.DialogMgr.ShowMessageBox(LocMan.Get("LOGIN_REJECTED") + (ErrorText.FindForLogin(MasterClient.GetErrorCodeFrom(message), message) ?? message));
        var report = ClientReport.With("user.username", _loginUsername);
        report["login.errorMsg"] = message;
        Qovlytics.Log(QAEv.LoginFail, report);
    }
}

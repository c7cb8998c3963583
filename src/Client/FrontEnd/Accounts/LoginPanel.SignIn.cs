/*
 * Signs in with Google Play Games or Facebook before the backend login. SignIn starts the
 * authentication and shows a spinner box. FollowSignIn, called each frame, waits for StaticData to
 * report success or failure, closes the box and hands over to Begin, from where it goes on like
 * any other login.
 */
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Boot;

namespace Zendria.Client.FrontEnd.Accounts;

// Signing in with an account of the phone or of a social network, and with that to the backend.
public sealed partial class LoginPanel
{
    private bool _waitingOnSocialAuth;
    /// <summary>
    /// The box's handle, needed to close it again.
    /// </summary>
    private int _socialSpinner;
    private MasterClient.ExternalAuthType _extAuthService;

    public void OnGoogleLoginClick()
    {
        if (!BootPanel.IsGooglePlayGamesAvailable())
        {
            UIManager.DialogMgr.ShowMessageBox("Google Play login is not available on this system.");
            return;
        }
        // Logged only if the authentication has really started.
        if (SignIn(MasterClient.ExternalAuthType.GooglePlayGames, "Logging in via Google Play..."))
            Qovlytics.Log(QAEv.OnGoogleLogin, new Dictionary<string, object> { ["client.platform"] = UIManager.Platform, ["client.buildNumber"] = UIManager.BuildID });
    }

    public void OnFacebookLoginClick()
    {
        if (StaticData.SocialActive) SignIn(MasterClient.ExternalAuthType.Facebook, "Logging in via Facebook...");
        else UIManager.DialogMgr.ShowMessageBox("Facebook login is not available on this platform.");
    }

    private bool SignIn(MasterClient.ExternalAuthType service, string message)
    {
        // Both are needed: Begin has not run while the service is being asked, so IsBusy is still
        // false then.
        if (IsBusy || _waitingOnSocialAuth) return false;
        _extAuthService = service;
        EngineLog.Info("Social API activated, trying authentication...");
        // Nothing has been locked or shown yet, so there is nothing to undo.
        if (!StaticData.socialAuthenticate(service))
        {
            EngineLog.Info("Can't authenticate, falling back to regular login");
            return false;
        }
        EngineLog.Info("Auth in progress...");
        _waitingOnSocialAuth = true;
        _socialSpinner = UIManager.DialogMgr.ShowSpinnerBox(message);
        return true;
    }

    private void FollowSignIn()
    {
        // Either flag ends the wait. Clearing _waitingOnSocialAuth right after makes the outcome
        // count once, though the flags may stay set in later frames.
        if (!_waitingOnSocialAuth || !(StaticData.SocialAuthenticated || StaticData.SocialAuthFailed)) return;
        _waitingOnSocialAuth = false;
        UIManager.DialogMgr.CancelDialog(_socialSpinner);
        EngineLog.Info($"Social authentication {(StaticData.SocialAuthenticated ? "SUCCESS" : "FAIL")}!");
        // Google's token goes straight to the backend as the login. Facebook's is first exchanged
        // for the tokens of a game account, in LogInWithNetwork.
        if (!StaticData.SocialAuthenticated) Tell("LOGIN_SOCIAL_LOGIN_FAIL");
        else if (_extAuthService == MasterClient.ExternalAuthType.Facebook) Begin("", LogInWithNetwork);
        else Begin(StaticData.Username, static session =>
            session.ConnectWithExternalAuthentication(MasterClient.ExternalAuthType.GooglePlayGames, StaticData.AuthAccessToken));
    }

    /// <summary>The network's user has a game account, whose tokens log in.</summary>
    private void LogInWithNetwork(MasterClient session) =>
        session.ReloginToSocial(MasterClient.ExternalAuthType.Facebook, StaticData.AuthAccessToken, response =>
        {
            // By now Begin has locked the form, so a refusal must go through OnLoginFailure to
            // open it again.
            if (response.success) session.ConnectWithSavedTokens(session.StoredLoginInfo);
            else OnLoginFailure(response.message);
        });
}

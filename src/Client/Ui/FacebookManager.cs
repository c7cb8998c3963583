/*
 * Links the user's account with one of a social network and sends invitations through that
 * network. On a phone, a routine waits for the network's sign-in, looks for an invitation link and
 * hands the access token to the linking; elsewhere the user types the token. The answer to the
 * link request leads to a success message, an offer to switch to the account that already has the
 * link, or an error message. A confirmed switch logs in again with the same token and restarts the
 * front end.
 */
using System.Collections;
using Zendria.Client.Backend;
using Zendria.Engine.Platform;
using static Zendria.Client.Ui.DialogManager;

namespace Zendria.Client.Ui;

/// <summary>Connects the user's account with one of a social network, and invites his friends from there.</summary>
public sealed class FacebookManager : Component
{
    private const MasterClient.ExternalAuthType Network = MasterClient.ExternalAuthType.Facebook;

    /// <summary>
    /// Stays empty until FindInvitation has found a link; every link request after that carries it.
    /// </summary>
    private string _invitation = "";

    private static DialogManager Dialogs => UIManager.DialogMgr;

    /// <summary>
    /// Linking and switching need a logged-in user: without a session this throws.
    /// </summary>
    private static MasterClient Session => StaticData.masterClient ?? throw new InvalidOperationException("Nobody is logged in.");

    private ISocialNetwork Service => App.Platform.SocialNetwork;

    /// <summary>Where no phone signs the user in, he types a token.</summary>
    public void DoFacebookConnect()
    {
        EngineLog.Info("Facebook Connect called");
        if (App.Platform.IsPhone) StartRoutine(Connect());
        else
        {
            Dialogs.ShowInputBox("Enter FB token:", "Link", (_, result, _, text) =>
            {
                if (result == DialogResult.OK) DoFacebookLink(text as string ?? "");
            });
        }
    }

    /// <param name="token">What the network has given the user; it is never stored or logged.</param>
    public void DoFacebookLink(string token)
    {
        var waiting = ShowWaiting();
        Session.LinkWithSocial(Network, token, _invitation, response =>
        {
            Dialogs.CancelDialog(waiting);
            // A failure that brings a string names the account that is already linked; one without
            // it is a plain error.
            if (response.success) CelebrateLink();
            else if (response.responseData is string account) OfferSwitch(account, token);
            else Tell("SOCIAL_FACEBOOK_DIDNT_WORK");
        });
    }

    public void DoFacebookInvite()
    {
        EngineLog.Info("Facebook Invite called");
        if (Service.IsAvailable)
        {
            Service.Invite(LocMan.Get("GAME_NAME"), "Come play this great game!", static answer => EngineLog.Info(answer));
            return;
        }
        EngineLog.Error("Failed to Initialize the Facebook SDK");
        TellUnavailable();
    }

    private static int ShowWaiting() => Dialogs.ShowSpinnerBox(LocMan.Get("GENERIC_PLEASE_WAIT_3DOTS"));

    private static void Tell(string key) => Dialogs.ShowMessageBox(LocMan.Get(key));

    /// <summary>
    /// The other dialogs go first. In the reverse order, CancelAll would take the new message with
    /// it.
    /// </summary>
    private static void TellUnavailable()
    {
        Dialogs.CancelAll();
        Tell("FRIENDLY_FACEBOOK_PLUGIN_DOESNT_WORK");
    }

    private static void CelebrateLink()
    {
        Tell("SOCIAL_FACEBOOK_CONNECTED");
        Qovlytics.Log(QAEv.OnFacebookLogin, new Dictionary<string, object> { ["client.platform"] = UIManager.Platform, ["client.buildNumber"] = UIManager.BuildID });
    }

    /// <summary>The network's account belongs to another team. The user may go on with that one, and is asked twice.</summary>
    private static void OfferSwitch(string account, string token)
    {
        EngineLog.Info($"Link response 1 (previous ID) = {account}");
        // The second question opens from the callback of the first, and only its own callback
        // switches, so a single yes changes nothing yet.
        Dialogs.Ask(LocMan.Get("SOCIAL_FACEBOOK_ACCOUNT_EXISTS"), () =>
            Dialogs.Ask(LocMan.Get("SOCIAL_FACEBOOK_ACCOUNT_SWITCH"), () => SwitchAccount(token)));
    }

    private static void SwitchAccount(string token)
    {
        var waiting = ShowWaiting();
        Session.ReloginToSocial(Network, token, response =>
        {
            Dialogs.CancelDialog(waiting);
            // A success without data counts as a failure too, and the front end isn't restarted.
            if (!response.success || response.responseData is null)
            {
                Tell("SOCIAL_GENERIC_ERROR");
                return;
            }
            StaticData.autologinOverride = true;
            UIManager.instance?.RestartFrontEnd();
        });
    }

    private IEnumerator Connect()
    {
        var waiting = ShowWaiting();
        StaticData.socialAuthenticate(Network);
        // The sign-in has to set one of the two flags, or the routine waits on with its box open.
        yield return Wait.Until(static () => StaticData.SocialAuthenticated || StaticData.SocialAuthFailed);
        // The nested routine runs to its end before DoFacebookLink is called below, so the link
        // request already carries the invitation.
        if (StaticData.SocialAuthenticated) yield return FindInvitation();
        else TellUnavailable();
        // Closed here because DoFacebookLink opens a waiting box of its own.
        Dialogs.CancelDialog(waiting);
        if (StaticData.SocialAuthenticated && StaticData.AuthAccessToken.Length > 0) DoFacebookLink(StaticData.AuthAccessToken);
        else Tell("FRIENDLY_FACEBOOK_DIDNT_WORK");
    }

    private IEnumerator FindInvitation()
    {
        // Null means that no answer has come yet. A service that finds no link must answer with an
        // empty string, since a null would leave the routine waiting.
        string? found = null;
        Service.FindInvitation(link => found = link);
        yield return Wait.Until(() => found is not null);
        if (string.IsNullOrEmpty(found)) EngineLog.Info("No Facebook deep links found.");
        else
        {
            EngineLog.Info($"Facebook deep link referal URL = {found}");
            _invitation = found;
            if (UIManager.instance is { } hub) (hub.DeepLinkVendor, hub.DeepLinkToken) = ("Facebook", found);
        }
    }
}

/*
 * Checks how FacebookManager links a player's account, offers a switch to another one and reports
 * failure. The test class plays the social network itself: the manager signs in through it and
 * gets _user at once, or null for a failed sign-in. Answer then waits for each expected dialog and
 * confirms it, so the order of the Answer calls is the order of the questions.
 */
using Zendria.Client.Backend;
using Zendria.Client.Services.Localisation;
using Zendria.Engine.Platform;

namespace Zendria.Client.Tests.Ui;

public sealed class SocialAccountTests : ISocialNetwork, IDisposable
{
    private readonly LiveFixture _live = new();
    private readonly HubFixture _hub;
    private readonly FacebookManager _manager;
    /// <summary>
    /// The token is what identifies the account; the first test links another guest with the same
    /// one.
    /// </summary>
    private SignedInUser? _user = new("Marta", "a-network-token");

    public SocialAccountTests()
    {
        _hub = new HubFixture(host: _live.Host).Opened("play");
        _manager = _hub["play"].Object.AddComponent<FacebookManager>();
        (_live.Host.App.Platform.IsPhone, _live.Host.App.Platform.SocialNetwork) = (true, this);
    }

    public bool IsAvailable { get; private set; } = true;

    void ISignInService.SignIn(Action<SignedInUser?> completed) => completed(_user);

    void ISocialNetwork.FindInvitation(Action<string> completed) => completed("https://zendria.example/?from=igor");

    void ISocialNetwork.Invite(string title, string message, Action<string> completed) => completed("sent");

    public void Dispose() => _live.Dispose();

    [Fact]
    public void An_account_of_another_team_can_be_switched_to_after_two_questions()
    {
        var other = _live.AddGuest();
        // Once this token belongs to the other guest, the connect below runs into an existing
        // account instead of linking.
        _live.Ask(handler => other.LinkWithSocial(MasterClient.ExternalAuthType.Facebook, "a-network-token", "", handler));
        _manager.DoFacebookConnect();
        Answer("SOCIAL_FACEBOOK_ACCOUNT_EXISTS");
        Answer("SOCIAL_FACEBOOK_ACCOUNT_SWITCH");
        _live.Await(() => StaticData.autologinOverride);
        // The flag is static and would otherwise stay set for the tests that follow.
        StaticData.autologinOverride = false;
        Assert.True(_hub.Hub.fader.IsAnimating);
        Assert.Equal("Facebook", _hub.Hub.DeepLinkVendor);
    }

    [Fact]
    public void Whoever_is_not_let_in_is_told_and_stays_as_he_is()
    {
        _user = null;
        _manager.DoFacebookConnect();
        Answer("FRIENDLY_FACEBOOK_PLUGIN_DOESNT_WORK");
        Answer("FRIENDLY_FACEBOOK_DIDNT_WORK");
        IsAvailable = false;
        _manager.DoFacebookInvite();
        Answer("FRIENDLY_FACEBOOK_PLUGIN_DOESNT_WORK");
        // Assert.False also fails on null, so the session must have an account here.
        Assert.False(_live.Session.MyAccount?.LinkedWithFacebook);

        // Without a phone the user types his token.
        _live.Host.App.Platform.IsPhone = false;
        _manager.DoFacebookConnect();
        _live.Await(() => _hub.ReadDialog() == "Enter FB token:");
        _hub.Hub.dlgMgr.OnInputCancel();
        // The typed token is passed on directly. Nobody in this test has linked it, so no question
        // about a switch comes up.
        _manager.DoFacebookLink("another-token");
        Answer("SOCIAL_FACEBOOK_CONNECTED");
        Assert.True(_live.Session.MyAccount?.LinkedWithFacebook);
    }

    private void Answer(string key)
    {
        // Waiting for the exact text first keeps the confirmation from hitting an earlier dialog.
        _live.Await(() => _hub.ReadDialog() == LocMan.Get(key));
        _hub.Hub.dlgMgr.ConfirmDialog(_hub.Hub.dlgMgr.ActiveDialogUID);
    }
}

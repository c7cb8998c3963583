/*
 * Drives one live session through linking, a second guest through the same token, and then the
 * unlinking. LiveFixture's Ask hands a handler to a request and gives back its reply. The steps
 * build on each other: the second guest is refused, and can then log in to the owner's account,
 * only while the first session holds the link.
 */
using Zendria.Client.Backend;
using static Zendria.Client.Backend.MasterClient.ClientEventType;
using static Zendria.Client.Backend.MasterClient.ExternalAuthType;

namespace Zendria.Client.Backend.Tests;

public sealed class SocialTests : IDisposable
{
    private const string Token = "token-of-a-network";

    private readonly LiveFixture _live = new();

    private MasterClient Me => _live.Session;

    public void Dispose() => _live.Dispose();

    [Fact]
    public void A_linked_account_is_found_from_another_machine()
    {
        Assert.Equal("This isn't a valid token.", _live.Ask(handler => Me.LinkWithSocial(Facebook, "", "", handler)).message);
        // The unsaved name marks the team in memory, so the check after linking proves that the
        // team was loaded anew.
        Me.Team.Name = "Unsaved";
        var group = Me.MyAccount!.GroupId;
        // Takes away the events raised so far, as the list below must match exactly and in order.
        _live.TakeEvents();
        Assert.True(_live.Ask(handler => Me.LinkWithSocial(Facebook, Token, "", handler)).success);
        Assert.Equal([FriendsListReload, TeamReload, SocialLinked], _live.TakeEvents());
        Assert.Equal((true, group), (Me.MyAccount.LinkedWithFacebook, Me.MyAccount.GroupId));
        Assert.NotEqual("Unsaved", Me.Team.Name);
        Assert.Contains(Me.TeamManager.DefaultFormation.GetPlayerPosition(0)!.Player, Me.Team.Players);
        Assert.Throws<InvalidOperationException>(() => Me.LinkWithSocial(Facebook, Token, ""));
        Assert.Throws<NotImplementedException>(() => Me.UnlinkFromSocial(GooglePlayGames));

        var other = _live.AddGuest();
        var taken = _live.Ask(handler => other.LinkWithSocial(Facebook, Token, "", handler));
        // The refusal carries the ID of the user who owns the token, and relogging turns the other
        // session into that user.
        Assert.Equal((false, Me.UserID), (taken.success, taken.responseData));
        Assert.True(_live.Ask(handler => other.ReloginToSocial(Facebook, Token, handler)).success);
        Assert.Equal(Me.UserID, _live.LogInAgain(other).UserID);

        _live.Ask(handler => Me.UnlinkFromSocial(Facebook, handler));
        Assert.False(Me.MyAccount.LinkedWithFacebook);
        Assert.False(_live.Ask(handler => other.ReloginToSocial(Facebook, Token, handler)).success);
    }
}

/*
 * Opens the profile page for users who stand in different relations to robin, the signed-in user,
 * and for answers that are late, missing or unreadable. SocialFixture keeps the session, whose
 * store of known users decides whether the page can open at once. AnswerSocial lets waiting
 * answers through when the test wants them, so a test can switch users in between.
 */
using Zendria.Client.FrontEnd.Profiles;
using Zendria.Core.Records.People;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Client.FrontEnd.Tests.Profiles;

public sealed class ProfileTests : IDisposable
{
    private readonly SocialFixture _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("robin", "My profile", "You")]
    [InlineData("p0", "Friend", "Conversation, Unfriend")]
    [InlineData("p20", "Wants to be your friend", "Respond")]
    [InlineData("p40", "Friend request sent", "Cancel request")]
    [InlineData("p41", "Profile", "Add friend")]
    public void What_can_be_done_depends_on_what_the_two_are_to_each_other(string id, string title, string controls)
    {
        // This request is what sets p40 apart from p41, who is a stranger.
        _game.Session.Friends.OutgoingFriendRequests.Add(new(_game.Session.Users["robin"], SamplePeople.Describe(40, "Olga", 1, true)));
        if (id != "robin") _game.Session.AddProfile(id);
        var screen = _game.Open<UserProfilePanel>("user-profile", id);
        Assert.Equal(title, screen.lblTitle.Text);
        var row = screen.Object.GetComponentsInChildren<Stack>().Single(static stack => stack.Object.Name == "Controls").Object;
        // All controls lie in one row, and those that don't apply are inactive, so only the active
        // ones are joined, in their order in the row.
        Assert.Equal(controls, string.Join(", ", row.Children.Where(static control => control.ActiveSelf).Select(static control => control.Name)));
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(4, 2)]
    public void A_known_profile_is_shown_at_once_and_renewed_when_it_is_old(int minutes, int requests)
    {
        // The profile's age in minutes: at 2 it is still good and nothing is asked, at 4 it is
        // asked for again. Either way the page is open without waiting.
        _game.Session.AddProfile("p1", minutes);
        var screen = _game.Open<UserProfilePanel>("user-profile", "p1");
        Assert.Equal((true, requests), (screen.mainPanel.IsOpen, _game.Count("profile: p1")));
    }

    [Fact]
    public void A_late_answer_changes_nothing_for_the_next_user()
    {
        _game.Open<UserProfilePanel>("user-profile", "p1");
        var screen = _game.Open<UserProfilePanel>("user-profile", "p2");
        // The first user becomes known only after the page has gone on to p2. His answer must
        // neither open the page nor set its title.
        _game.Session.AddProfile("p1");
        _game.Session.AnswerSocial();
        Assert.Equal(("Loading...", false), (screen.lblTitle.Text, screen.mainPanel.IsOpen));
        _game.Session.AnswerSocial();
        // The answer for the second one brings nothing: he can't be shown.
        _game.Session.AnswerSocial();
        _game.Settle();
        Assert.Equal(("play", true), (SocialFixture.Shown, UIManager.DialogMgr.DialogActive));
    }

    [Fact]
    public void A_team_that_cannot_be_read_costs_only_the_team()
    {
        // The formation is broken JSON. The stamp lies five seconds ahead, so the record can't
        // count as old and the page shows just this one.
        _game.Session.Users.Put(new VorizaUser { ID = "p1", Name = "Bart", Username = "bart", UserTeam = "{}", TeamFormation = "[", GroupId = "" }, DateTime.UtcNow.AddSeconds(5));
        var screen = _game.Open<UserProfilePanel>("user-profile", "p1");
        Assert.True(screen.mainPanel.IsOpen);
        Assert.Contains(screen.Object.GetComponentsInChildren<Label>(), static label => label.Text == "Bart");
    }
}

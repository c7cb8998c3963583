/*
 * Drives the friends, friendly-match and add-friends screens as a user would and checks what their
 * rows then show. Each test opens a panel by name through the fixture, calls the handlers of its
 * controls, and where a request is pending answers it by hand with AnswerSocial, so the test
 * decides what happens in between. After a change to the session's friends the test hands the
 * screen a MasterClient event, because that is what makes it read them again.
 */
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Friends;
using Zendria.Core.Records.People;
using Zendria.Engine.Ui.Icons;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Client.FrontEnd.Tests.Friends;

public sealed class FriendsTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so each has its own fixture; Dispose must end it
    /// because UIManager is reached statically.
    /// </summary>
    private readonly SocialFixture _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_banner_that_came_on_another_screen_leaves_the_way_back_free()
    {
        // The banner is raised here and the other screen is opened afterwards, so the click on
        // Back meets a banner that is older than its screen.
        _game.Open<FriendsPanel>("friends");
        UIManager.Fader.Open();
        UIManager.Notifications.ShowNotification("Mila", "invites you to a match", null, static (_, _) => { }, timeout: 20);
        _game.Settle();
        var back = _game.Open<AddFriendsPanel>("add-friends").Object.GetComponentsInChildren<Button>().First(static button => button.Object.Name == IconSet.Back.Name);
        Assert.Equal(1, _game.Host.Click(back.Object));
    }

    [Fact]
    public void Requests_come_first_then_friends_who_are_online()
    {
        var screen = _game.Open<FriendsPanel>("friends");
        Assert.Equal(
            ["Duchess of Nutmeg", "Sam", "<b>Rocket</b> & Sons", "Bartholomew Featherstonehaugh III", "Igor_the_Wall", "Mila", "Ana Belén", "Kowalski"],
            Rows<NuFriendItemController>(screen).Take(8).Select(static row => row.lblName.Text));
        Assert.Equal("4", screen.lblOnlineCount.Text);
        // The two requests and the first two friends blink, in the order of the rows.
        Assert.Equal(["p20", "p21", "p1", "p2"], Rows<NuFriendItemController>(screen).Where(static row => row.notificationBlinker.IsOpen).Select(static row => row.MyItem.UserID));

        // While the screen is open, 660 steps bring two more requests for the list. After
        // HandleBack the same time must bring none.
        var asked = _game.Count("friends");
        _game.Host.Step(60 * 11);
        Assert.Equal(asked + 2, _game.Count("friends"));
        screen.HandleBack();
        _game.Host.Step(60 * 11);
        Assert.Equal((asked + 2, "play"), (_game.Count("friends"), SocialFixture.Shown));
    }

    [Theory]
    [InlineData(true, "Invitation sent")]
    [InlineData(false, "Invite to a match")]
    public void An_answer_reaches_the_friend_it_is_about(bool success, string status)
    {
        var screen = _game.Open<FriendlyPanel>("friendly-arena");
        // The row object is kept on purpose: after the reload it shows p5, while p0 has moved to
        // another row. An answer tied to the row instead of the user would mark the wrong friend.
        var row = Rows<FriendlyItemController>(screen).First(static row => row.MyItem.UserID == "p0");
        row.OnSendInvite();
        Assert.True(row.spinnerImage.IsOpen);
        // Meanwhile one of the requests above has gone: all rows move up.
        _game.Session.Friends.IncomingFriendRequests.RemoveAt(0);
        screen.HandleMasterClientEvent(new(MasterClient.ClientEventType.FriendsListReload));
        _game.Session.Friends["p0"].OutgoingMatchRequest = success;
        _game.Session.AnswerSocial(success);
        screen.HandleMasterClientEvent(new(MasterClient.ClientEventType.MatchRequestCanceled));
        _game.Settle();
        Assert.Equal(status, Rows<FriendlyItemController>(screen).First(static row => row.MyItem.UserID == "p0").lblStatus.Text);
        Assert.Equal(("p5", "Invite to a match"), (row.MyItem.UserID, row.lblStatus.Text));
        Assert.Equal(!success, UIManager.DialogMgr.DialogActive);
    }

    [Fact]
    public void Only_a_name_is_searched_for()
    {
        var screen = _game.Open<AddFriendsPanel>("add-friends");
        // Blanks alone send nothing, and blanks around a name are cut off before it is sent.
        screen.txtTerm.Text = "   ";
        screen.OnSearch();
        Assert.Empty(_game.Session.SocialCalls);
        _game.Settle();
        UIManager.DialogMgr.CancelAll();

        screen.txtTerm.Text = " Finn ";
        screen.OnSearch();
        Assert.Equal(["search: Finn"], _game.Session.SocialCalls);
        _game.Session.AnswerSocial(data: new List<SimpleUser> { SamplePeople.Describe(30, "Finn", 0, true), SamplePeople.Describe(31, "Finnegan", -1, true) });
        // A rating of 0 is shown as a number, while -1 leaves the label empty.
        Assert.Equal(["0", ""], screen.resultsList.ItemControllers.Cast<SimpleUserItem>().Select(static row => row.lblRating.Text));
        Assert.True(screen.txtTerm.IsFocused);
    }

    /// <summary>Also when a row has shown somebody else before.</summary>
    [Fact]
    public void A_sign_tells_who_is_a_computer()
    {
        var screen = _game.Open<FriendsPanel>("friends");
        Check();
        _game.Session.Friends.IncomingFriendRequests.RemoveAt(0);
        screen.HandleMasterClientEvent(new(MasterClient.ClientEventType.FriendsListReload));
        _game.Settle();
        Check();

        void Check()
        {
            var rows = Rows<NuFriendItemController>(screen).Where(static row => row.IsVisible).ToLookup(static row => row.Object.GetComponentsInChildren<Image>().Exists(static image => image.Object.Name == IconSet.Robot.Name));
            // Both kinds must be there, or the next check would pass without having compared
            // anything.
            Assert.All([true, false], isComputer => Assert.NotEmpty(rows[isComputer]));
            Assert.All(rows, static group => Assert.All(group, row => Assert.Equal(group.Key, (row.MyItem.Request?.Sender ?? row.MyItem.Friend!.SimpleAccount).Bot)));
        }
    }

    /// <summary>
    /// Evaluated anew at each enumeration, so callers ask again after a reload to get the rows as
    /// they then stand.
    /// </summary>
    private static IEnumerable<T> Rows<T>(FriendsScreen screen) => screen.friendsList.ItemControllers.Cast<T>();
}

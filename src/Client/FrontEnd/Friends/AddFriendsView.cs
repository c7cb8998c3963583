/*
 * Lays out the search screen in two halves: the field and its results in one, the user's own team
 * in the other. The panel passes in the search action and later fills the hint and the list
 * through the fields.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Team;
using Zendria.Core.Records.People;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Friends;

internal sealed class AddFriendsView
{
    private const int LongestTerm = 60;

    public readonly Button Back;
    public readonly InputField Term;
    public readonly SimpleUserList Results;
    public readonly Shutter Empty;

    /// <summary>Before the first search.</summary>
    public readonly Shutter Hint;
    /// <summary>
    /// Starts empty, because the panel writes the text with the account's name each time it is
    /// shown.
    /// </summary>
    public readonly Label HintText;

    public AddFriendsView(SceneObject screen, Action search)
    {
        var frame = screen.AddFrame(LocMan.Get("ADD_FRIENDS_TITLE")).Widen();
        Back = frame.Back;
        var halves = frame.Body.AddHalves("Halves");
        var rows = halves.AddStack("Rows", gap: 16, margin: 0);
        OwnTeamPhoto.Add(halves, TeamPose.Greeting);
        var field = rows.AddGroup("Search").Tall(104);
        Term = field.AddWritingRow(LocMan.Get("ADD_FRIENDS_HINT"), IconSet.Search, search, LongestTerm);
        Term.KeepsText = true;
        var place = rows.AddGroup("Place");
        Empty = place.AddEmptySheet(IconSet.Search, LocMan.Get("ADD_FRIENDS_NOBODY")).Sign;
        (Hint, HintText) = place.AddEmptySheet(IconSet.Friends, "");
        // Made after the empty sign, which the list takes as an argument.
        Results = place.AddUserList<SimpleUserList, SimpleUser>("Results", SimpleUserItem.Template, Empty);
    }
}

/*
 * Searches for friends by name and gives the search its answer from a fixed set of people.
 */
using Zendria.Client.FrontEnd.Friends;
using Zendria.Core.Records.People;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.People;

internal sealed class AddFriendsPage() : SocialPage("Add friends", "add-friends")
{
    private static readonly string[] s_names = ["Finn", "Finnegan O'Shaughnessy-MacGillicuddy", "Little Finn", "finn4821"];

    protected override void Play(GalleryScript script)
    {
        script.Do("look for Finn", static () =>
        {
            Find<AddFriendsPanel>().txtTerm.Text = "finn";
            Find<AddFriendsPanel>().OnSearch();
            // The answer follows OnSearch, which asks for it. Ids run from 30 to 33, the third
            // value is -1, 210, 421 and 632, and the flag alternates from true.
            Session.AnswerSocial(data: s_names.Select(static (name, i) => SamplePeople.Describe(30 + i, name, i * 211 - 1, i % 2 == 0)).ToList<SimpleUser>());
        });
        script.Until("some are found", static () => !UIManager.DialogMgr.DialogActive && Find<AddFriendsPanel>().resultsList.Count > 0);
    }
}

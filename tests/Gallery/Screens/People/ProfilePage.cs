/*
 * Shows the profile of one person and then switches to another, who wants to be a friend. Data
 * names the first.
 */
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.People;

internal sealed class ProfilePage() : SocialPage("Profile", "user-profile")
{
    protected override IReadOnlyDictionary<string, object?> Data => new Dictionary<string, object?> { ["id"] = "p1" };

    protected override void Prepare()
    {
        // Both profiles are added up front, as the script goes to "p21" without loading anything
        // itself.
        Session.AddProfile("p1");
        Session.AddProfile("p21");
    }

    protected override void Play(GalleryScript script)
    {
        script.Do("somebody who wants to be a friend", static () => UIManager.SwitchToPanel("user-profile", new Dictionary<string, object?> { ["id"] = "p21" }));
        script.Until("he is shown", static () => UIManager.IsAt("user-profile"));
    }
}

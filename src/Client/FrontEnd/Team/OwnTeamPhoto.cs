using Zendria.Client.Metagame;

namespace Zendria.Client.FrontEnd.Team;

/// <summary>A photograph of the user's own players in a wide window. Whenever it comes into sight it is a new one: they may wear something else.</summary>
internal sealed class OwnTeamPhoto : Component
{
    /// <summary>Where they are on the screen, in pixels.</summary>
    public IEnumerable<Rect> Faces => Photo.Faces;

    private TeamPhoto Photo { get => Need(field); set; }

    /// <param name="parent">Where it gets its place.</param>
    /// <param name="pose">What they do.</param>
    /// <param name="air">Above and below it.</param>
    public static SceneObject Add(SceneObject parent, TeamPose pose, float air = 0)
    {
        var place = parent.AddGroup("Photo");
        var inside = place.AddGroup("Inside");
        inside.Rect.Stretch(0, air, 0, air);
        place.AddComponent<OwnTeamPhoto>(own => own.Photo = new TeamPhoto(inside, pose));
        parent.WhenTurned(place.SetActive);
        return place;
    }

    protected override void OnRunningChanged(bool running)
    {
        if (running) Photo.Show(IUserSession.Current?.TeamManager.DefaultFormation);
    }
}

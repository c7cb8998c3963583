using Zendria.Client.Metagame;

namespace Zendria.Client.FrontEnd.Team;

/// <summary>A photograph of the user's own players in a wide window. Whenever it comes into sight it is a new one: they may wear something else.</summary>
internal sealed class OwnTeamPhoto : Component
{
    private TeamPhoto Photo { get => Need(field); set; }

    public static SceneObject Add(SceneObject parent, TeamPose pose)
    {
        var place = parent.AddGroup("Photo");
        place.AddComponent<OwnTeamPhoto>(own => own.Photo = new TeamPhoto(place, pose));
        parent.WhenTurned(place.SetActive);
        return place;
    }

    protected override void OnRunningChanged(bool running)
    {
        if (running) Photo.Show(IUserSession.Current?.TeamManager.DefaultFormation);
    }
}

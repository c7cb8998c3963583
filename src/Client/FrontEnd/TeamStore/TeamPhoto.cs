using Zendria.Client.FrontEnd.TeamStore.Portraits;

namespace Zendria.Client.FrontEnd.TeamStore;

/// <summary>Those who play, side by side before the camera.</summary>
internal sealed class TeamPhoto
{
    private const int Most = 5;
    private const float Width = 250, Height = 350;

    // From the back to the front: across, and up.
    private static readonly (float X, float Y)[] s_places = [(-142, 44), (142, 44), (-236, 8), (236, 8), (0, 0)];

    private readonly Image[] _players;

    public TeamPhoto(SceneObject stage)
    {
        var ground = PortraitGround.Add(stage);
        ground.Color = Theme.Colors.Sky;
        _players = [.. s_places.Select(place => stage.AddImage("Player", null).At(Anchor.Bottom, place.X, place.Y - 6, Width, Height))];
    }

    /// <summary>The one who kicks off stands in the middle.</summary>
    public void Show(TeamFormation? formation)
    {
        for (var i = 0; i < Most; i++)
        {
            var player = formation?.GetPlayerPosition((i + 1) % Most)?.Player;
            _players[i].Object.SetActive(player is not null);
            if (player is not null) _players[i].ShowBody(player);
        }
    }
}

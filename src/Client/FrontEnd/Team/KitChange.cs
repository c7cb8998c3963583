namespace Zendria.Client.FrontEnd.Team;

/// <summary>Hides a team while it is photographed in a new kit: nobody should see half of it in the old one.</summary>
internal sealed class KitChange : Component
{
    private const float FadeTime = 0.2f;

    /// <summary>Seconds after which the old kit is better than nobody.</summary>
    private const float Patience = 5;

    private float _waited;

    private TeamGroup Team { get => Need(field); set; }

    private CanvasGroup Group { get => Need(field); set; }

    public static KitChange Add(SceneObject players, TeamGroup team) =>
        players.AddComponent<KitChange>(made => (made.Team, made.Group) = (team, players.AddComponent<CanvasGroup>()));

    /// <summary>To be called when the team was shown, so that the old kit isn't seen for a moment.</summary>
    public void Begin() => (Group.Alpha, _waited) = (Team.IsChanging ? 0 : 1, 0);

    protected override void OnFrame()
    {
        if (Group.Alpha >= 1) return;
        _waited += App.Clock.Delta;
        if (!Team.IsChanging || _waited > Patience) Group.Alpha += App.Clock.Delta / FadeTime;
    }
}

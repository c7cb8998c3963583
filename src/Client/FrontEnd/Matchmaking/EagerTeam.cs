using Zendria.Client.FrontEnd.Team;

namespace Zendria.Client.FrontEnd.Matchmaking;

/// <summary>A team that can't wait: its players hop one after the other, and all together when the match is near.</summary>
internal sealed class EagerTeam : Component
{
    private const float Height = 34, Rest = 2.6f, Hop = 0.42f;

    private float[] _heights = [];
    private float _time;

    /// <summary>The match is near.</summary>
    public bool IsExcited { get; set; }

    private TeamGroup Team { get => Need(field); set; }

    public static EagerTeam Add(SceneObject ground, TeamGroup team) => ground.AddComponent<EagerTeam>(eager => eager.Team = team);

    protected override void OnFrame()
    {
        _time += App.Clock.Delta;
        if (_heights.Length == 0) _heights = [.. Team.Players.Select(static player => player.Object.Rect.AnchoredPosition.Y)];
        for (var i = 0; i < _heights.Length; i++)
        {
            var phase = IsExcited ? (_time + i * 0.07f) % Hop / Hop : (_time + i * Rest / _heights.Length) % Rest / Hop;
            var rect = Team.Players[i].Object.Rect;
            rect.AnchoredPosition = rect.AnchoredPosition with { Y = _heights[i] + (phase < 1 ? Height * 4 * phase * (1 - phase) : 0) };
        }
    }
}

using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.FrontEnd.Kits;

public sealed partial class KitEditPanel
{
    private const float FigureScale = 0.75f, FigureTop = 1.55f;

    // Twice the size of a match's kits.
    private const int TextureQuality = 2;

    private readonly PlayerManager?[] _figures = new PlayerManager?[2];
    private float _nextGag;

    /// <summary>
    /// What a message has to leave free of the footballer, in pixels: face and shirt, or where there is little room the
    /// face. While a part of his kit is designed, his hair may be covered, but not the shirt.
    /// </summary>
    public Rect FigureArea
    {
        get
        {
            if (_figures[_selectedPlayer] is not { } figure) return default;
            var (bottom, top, halfWidth) = App.Graphics.IsWide ? (0.5f, _zoomedIn ? 1.25f : FigureTop, 0.5f) : _zoomedIn ? (0.45f, 1.1f, 0.3f) : (0.9f, FigureTop, 0.3f);
            return Stage.Camera.See(figure.Transform.Position + new Vector3(0, bottom, 0), halfWidth, top - bottom);
        }
    }

    private KitStand[] Stands => [Stage.Player, Stage.Keeper];

    protected override void OnFrame()
    {
        PlayGags();
        AdvanceZoom(App.Clock.Delta);
        Look();
        AdvanceSwitch(App.Clock.Delta);
    }

    /// <summary>Puts the session's own footballers on the stands, unless they are there already.</summary>
    private void TakeTeam()
    {
        if (Session is not { } session) return;
        var (team, formation) = (session.TeamManager.Team, session.TeamManager.DefaultFormation);
        var shown = Stage.Wrangler.match;
        var match = new MatchSnapshot(session.ServerRules, team, formation, team, formation);
        var players = new[] { FindPlayer(match, keeper: false), FindPlayer(match, keeper: true) };
        if (shown is not null && players.Select(player => player?.BasePlayer).SequenceEqual(_figures.Select(figure => figure?.BasePlayer)))
        {
            // Other screens change names, numbers, types and the crest.
            foreach (var figure in _figures) figure?.Reload();
            return;
        }
        match.ResetToFormations();
        for (var i = 0; i < players.Length; i++) Place(match, players[i], i);
    }

    private static PlayerInstance? FindPlayer(MatchSnapshot match, bool keeper) =>
        Enumerable.Range(0, match.Rules.PlayerCount).Select(i => match.GetPlayer(0, i)).FirstOrDefault(player => player?.Goalkeeper == keeper);

    private void Place(MatchSnapshot match, PlayerInstance? player, int side)
    {
        _figures[side]?.Object.Destroy();
        if (player is null) return;
        var place = Stands[side].Place;
        Stage.Wrangler.SpawnPlayer(match, place, null, new MatchCode(0, player.MatchPlayerID), null, TextureQuality);
        var figure = _figures[side] = Stage.Wrangler.Get(player);
        if (figure is null) return;
        (figure.Transform.LocalPosition, figure.Transform.LocalAngles) = (Vector3.Zero, new Vector3(0, 180, 0));
        figure.custController?.scaleOverride = FigureScale;
        figure.custController?.SetModelScale(FigureScale);
        figure.OnGamestateChanged(MatchState.NotStarted, MatchState.Intro);
        figure.OnCameraChanged(MatchDirector.CameraMode.Intro);
        figure.OnSideChanged(UserSide.Home);
    }

    private void Repaint() => _figures[_selectedPlayer]?.custController?.UpdateTexture();

    private void PlayGags()
    {
        if (App.Clock.RealTime <= _nextGag) return;
        // Whoever looks closely wants to see the kit, not a bow.
        if (_nextGag > 0 && !_zoomedIn && !IsZooming) _figures[0]?.PlayGag(Random.Shared.Next(100));
        _nextGag = App.Clock.RealTime + 5 + 5 * Random.Shared.NextSingle();
    }
}

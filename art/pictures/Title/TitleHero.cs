/*
 * Dresses a figure, plays one clip and freezes it at a given phase, so that it can be
 * photographed. Add puts the figure and this component on the same body; OnFirstFrame dresses it
 * and starts the clip, and OnFrame stops it there. IsPosing then tells others that the pose is
 * ready.
 */
using Zendria.Client.Figures;
using Zendria.Core.Model;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;

namespace Zendria.Pictures.Title;

/// <summary>A footballer who holds still in the middle of a movement.</summary>
internal sealed class TitleHero : Component
{
    private KitFigure _figure = null!;
    private TeamPlayer _player = null!;
    private UserTeam _team = null!;
    private FigureLook _look = null!;
    private string _clip = "";
    private float _phase;
    private Animator? _animator;

    public bool IsPosing => _figure.IsDressed && _animator is { Speed: 0 };

    public static TitleHero Add(SceneObject body, TeamPlayer player, UserTeam team, FigureLook look, string clip, float phase)
    {
        var figure = body.AddComponent<KitFigure>();
        return body.AddComponent<TitleHero>(hero =>
        {
            hero._figure = figure;
            hero._player = player;
            hero._team = team;
            hero._clip = clip;
            hero._phase = phase;
            hero._look = look;
        });
    }

    protected override void OnFirstFrame()
    {
        _figure.Wear(_player, _team, _look);
        _animator = Object.GetComponentInChildren<Animator>();
        _animator?.Play(_clip);
    }

    protected override void OnFrame()
    {
        // The pose is the first frame at or past the phase; the name check keeps another clip's
        // phase from stopping it.
        if (_animator is { } animator && animator.State?.Name == _clip && animator.Phase >= _phase) animator.Speed = 0;
    }
}

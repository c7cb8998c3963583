/*
 * Shows three dark figures in a row and a magnifying glass that sweeps over them and back without
 * end. Add builds the pictures and fills _strangers and Glass, which OnFrame then moves. One
 * position, worked out from _time, drives both the hops and the glass, so they stay in step.
 */
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Matchmaking;

/// <summary>Somebody has to be there: strangers in the dark, who hop while a magnifying glass looks at one after the other.</summary>
public sealed class OpponentSearch : Component
{
    private const float Distance = 150, HopHeight = 26, SecondsPerStranger = 0.7f;

    private static readonly string[] s_bodies = ["NapadTelo", "BrisomoTelo", "OdbranaBody"];

    private readonly RectTransform[] _strangers = new RectTransform[s_bodies.Length];
    private float _time;

    private RectTransform Glass { get => Need(field); set; }

    public static OpponentSearch Add(SceneObject parent, string name)
    {
        var place = parent.AddGroup(name);
        return place.AddComponent<OpponentSearch>(search =>
        {
            for (var i = 0; i < s_bodies.Length; i++)
            {
                var body = place.AddImage("Stranger", PlayerPictures.FullBody(s_bodies[i]));
                body.Color = Theme.Colors.Ink;
                search._strangers[i] = body.At(Anchor.Bottom, (i - 1) * Distance, i == 1 ? 0 : 16, 200, 280).Object.Rect;
            }
            search.Glass = place.AddIcon(IconSet.Search).Centered(Anchor.Bottom, 0, 130, 150, 150).Object.Rect;
        });
    }

    protected override void OnFrame()
    {
        _time += App.Clock.Delta;
        // There and back again.
        var way = _time / SecondsPerStranger % 4;
        // Folds a run of 0 to 4 into 0 to 2 and back. After 2.1 seconds way is 3, so seen is 1,
        // the middle stranger on the way back.
        var seen = way <= 2 ? way : 4 - way;
        for (var i = 0; i < _strangers.Length; i++)
        {
            // Falls to 0 half a place away, so no two hop at once. At seen 1.25 the middle one has
            // 0.5 and stands about 18 of 26 up.
            var nearness = Math.Max(0, 1 - Math.Abs(seen - i) * 2);
            _strangers[i].AnchoredPosition = _strangers[i].AnchoredPosition with { Y = (i == 1 ? 0 : 16) + HopHeight * MathF.Sin(nearness * MathF.PI / 2) };
        }
        var x = Theme.Motions.Smooth(seen % 1) + MathF.Floor(seen) - 1;
        Glass.AnchoredPosition = new Vector2(x * Distance + 20, 190 + 14 * MathF.Sin(_time * 5));
    }
}

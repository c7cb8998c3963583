using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Paths;

namespace Zendria.Client.MatchScene.Visuals.Labels;

// Names lie over the arrows of the orders that have been given.
internal sealed partial class NameLabelSpacing
{
    // What an arrow needs on the canvas to either side, and how many points of each step are looked at.
    private const float ArrowWidth = 8;
    private const int StepPoints = 4;

    private readonly List<(Vector2 Place, bool IsEnd)> _arrows = [];

    // An arrow says where it ends. Whoever has his order needs no name as much as the rest of it.
    private bool HidesOrder(PlayerNameLabelController label)
    {
        if (label.Player is not { Hovered: false, PlayerInstance: { } player }) return false;
        var (box, isPlanned) = (BoxOf(label).Grow(ArrowWidth), PlannedOrder.IsGivenTo(player));
        return _arrows.Exists(point => (point.IsEnd || isPlanned) && box.Contains(point.Place));
    }

    private void FindArrows()
    {
        _arrows.Clear();
        foreach (var label in _labels)
        {
            if (label.Player is not { IsOwn: true, PlayerInstance: { } player }) continue;
            var place = player.Position;
            for (var i = 0; i < player.MoveQueueLength; i++) AddArrow(label, place, place = player.GetMoveQueueStep(i), i == player.MoveQueueLength - 1);
            if (player.IsKicking) AddArrow(label, player.Position, player.KickTarget, true);
        }
    }

    private void AddArrow(PlayerNameLabelController label, FPoint from, FPoint to, bool ends)
    {
        var scene = MatchDirector.Current;
        var (start, end) = (label.ToCanvas(scene.FieldToWorldCoords(from)), label.ToCanvas(scene.FieldToWorldCoords(to)));
        for (var i = 1; i <= StepPoints; i++) _arrows.Add((Vector2.Lerp(start, end, (float)i / StepPoints), ends && i == StepPoints));
    }
}

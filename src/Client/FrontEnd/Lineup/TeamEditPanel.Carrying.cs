using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.FrontEnd.Lineup;

// Somebody from the bench is carried onto the pitch, and changes places with the one on whom he is let go.
public sealed partial class TeamEditPanel
{
    // From the middle of a player, in metres.
    private const float Catch = 0.9f;

    private bool _isCarrying;

    /// <returns>False when he must stay where he is.</returns>
    public bool PickUp(TeamPlayer player)
    {
        if (_movingPlayer) return false;
        if (_swapMode) OnCancelSwap();
        SetSelection(player);
        MarkPartners(player);
        View.Carried.Head.ShowHead(player);
        _isCarrying = true;
        return true;
    }

    /// <param name="pixel">Where the pointer is.</param>
    public void CarryTo(Vector2 pixel)
    {
        if (!_isCarrying) return;
        View.Carried.Follow(pixel);
        playerSelection.SetHover(FindUnder(pixel) is { Highlighted: true } partner ? partner : null);
    }

    public void LetGo(Vector2 pixel)
    {
        if (!_isCarrying) return;
        StopCarrying();
        if (FindUnder(pixel)?.BasePlayer is { } partner) TrySwapWith(partner);
    }

    private void StopCarrying()
    {
        _isCarrying = false;
        View.Carried.Hide();
        playerSelection.SetHover(null);
        OnCancelSwap();
    }

    private PlayerManager? FindUnder(Vector2 pixel)
    {
        if (camController.cameraComponent is not { } camera) return null;
        var nearest = Views.MinBy(DistanceTo);
        return nearest is not null && DistanceTo(nearest) < Catch ? nearest : null;

        float DistanceTo(PlayerManager view)
        {
            var middle = view.Transform.Position + new Vector3(0, 0.6f, 0);
            var metre = Vector2.Distance(camera.WorldToScreen(middle), camera.WorldToScreen(middle + camera.Transform.Right));
            return Vector2.Distance(camera.WorldToScreen(middle), pixel) / metre;
        }
    }
}

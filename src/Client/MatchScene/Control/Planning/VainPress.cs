using Zendria.Client.MatchScene.Visuals.Labels;
using Zendria.Client.MatchScene.Visuals.Paths;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>Tells at the finger why a press gave no order to whoever was selected.</summary>
internal sealed class VainPress(TileManager tiles, PlayerHUD panel, Func<Vector3, string, bool, int, PopupController> createPopup)
{
    private const float Weight = 0.45f;

    /// <param name="selected">He is about to lose the selection.</param>
    /// <param name="next">Who gets it.</param>
    /// <param name="cell">Beside the pitch, nobody wants to send anybody anywhere.</param>
    public void Explain(PlayerInstance selected, PlayerInstance? next, FPoint cell)
    {
        var isArmed = panel.powerupPrimed >= 0;
        if (cell.X < 0 || cell == selected.Position || PlannedOrder.IsGivenTo(selected)) return;
        // Whoever only can run leaves the choice to whom one presses next.
        if (next != null && !tiles.PlayerKickShown && !isArmed) return;
        var text = LocMan.Get("GAME_PLAN_TOO_FAR");
        if (isArmed) text += "\n" + LocMan.Format("GAME_PLAN_POWERUP_KEPT", LocMan.Get(DoZiriVadeded.rules.GetPowerup(panel.powerupPrimed).FrontEndName));
        createPopup(DoZiriVadeded.Current.FieldToWorldCoords(cell), text, false, -1).weight = Weight;
    }
}

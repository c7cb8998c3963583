using Zendria.Client.MatchScene.Visuals.Labels;
using Zendria.Client.MatchScene.Visuals.Paths;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>Tells at the finger why a press gave no order to whoever was selected, or one without his armed power-up.</summary>
internal sealed class VainPress(TileManager tiles, PlayerHUD panel, Func<Vector3, string, bool, int, PopupController> createPopup)
{
    private const float Weight = 0.45f;

    /// <summary>ID of the power-up, or -1.</summary>
    public int Armed => panel.powerupPrimed;

    /// <param name="selected">He is about to lose the selection.</param>
    /// <param name="next">Who gets it.</param>
    /// <param name="cell">Beside the pitch, nobody wants to send anybody anywhere.</param>
    public void Explain(PlayerInstance selected, PlayerInstance? next, FPoint cell)
    {
        if (cell.X < 0 || cell == selected.Position || PlannedOrder.IsGivenTo(selected)) return;
        // Whoever only can run leaves the choice to whom one presses next.
        if (next != null && !tiles.PlayerKickShown && Armed < 0) return;
        var text = LocMan.Get("GAME_PLAN_TOO_FAR");
        Tell(cell, Armed < 0 ? text : text + "\n" + NotUsed(Armed));
    }

    /// <summary>Nobody pays for what could be done anyway, but the user has armed it and would wait for its effect.</summary>
    /// <param name="player">He has just got his order.</param>
    /// <param name="armed">What was <see cref="Armed"/> before.</param>
    /// <param name="cell">Where he or the ball shall go.</param>
    public void ExplainUnused(PlayerInstance player, int armed, FPoint cell)
    {
        if (armed >= 0 && player.Action.PowerupID != armed) Tell(cell, NotUsed(armed));
    }

    private static string NotUsed(int powerup) => LocMan.Format("GAME_PLAN_POWERUP_KEPT", LocMan.Get(MatchDirector.rules.GetPowerup(powerup).FrontEndName));

    private void Tell(FPoint cell, string text) => createPopup(MatchDirector.Current.FieldToWorldCoords(cell), text, false, -1).weight = Weight;
}

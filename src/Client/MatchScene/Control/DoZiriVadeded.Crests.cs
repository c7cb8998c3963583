/*
 * Paints both team crests and holds the boot until the players' kits are ready. PaintCrests runs
 * within Init, once the boards have their final sides. WaitForPainters follows later in
 * BootRoutine, and at its end it clears the shared crest and jersey renderers and switches their
 * objects off.
 */
using System.Collections;
using Zendria.Client.Customization;
using Zendria.Core.Model;
using Zendria.Core.Simulation;
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Client.MatchScene.Control;

// Crests and kits are painted before the curtain opens; then the painters rest.
public sealed partial class DoZiriVadeded
{
    /// <summary>
    /// Home at 0 and away at 1; empty until PaintCrests has run.
    /// </summary>
    private PaintedTexture?[] _crests = [];

    private void PaintCrests()
    {
        var (home, away) = (PaintCrest(homeTeam), PaintCrest(awayTeam));
        _crests = [home, away];
        foreach (var board in semaphores) board.crestImage?.Texture = board.MySide == UserSide.Home ? home : away;
        (homeGroundCrest.Material.MainTexture, awayGroundCrest.Material.MainTexture) = (home, away);
        SetCrests(false);
    }

    /// <returns>None for a team without a look of its own.</returns>
    private static PaintedTexture? PaintCrest(UserTeam team)
    {
        var painter = new CrestPainter { myTeam = team };
        // The texture is read only after this call, which does the painting.
        painter.redraw();
        return painter.crestTexture;
    }

    private IEnumerator WaitForPainters()
    {
        // A crest is painted at once.
        Log("Crest rendering is done");
        Log("Starting jersey rendering...");
        while (Views.Any(static view => view.custController is { ready: false })) yield return null;
        Log("Jersey rendering is done");
        Log("Performing cleanup...");
        CrestRenderer.Instance?.ClearCache();
        CrestRenderer.Instance?.Object.SetActive(false);
        JerseyRenderer.Instance?.ClearCache();
        JerseyRenderer.Instance?.Object.SetActive(false);
        Log("Cleanup done");
    }
}

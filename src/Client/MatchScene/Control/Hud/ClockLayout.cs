/*
 * Builds the match clock from a glow, a glass face, the time and the shoot-out caption, all inside
 * one block, and hands it to match.gameTimePanel. GameTimeController on the outer group fills and
 * colours these parts, while the choreographer has the block's places and its shutter for the
 * intro, gameplay and winners states.
 */
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>Between the scoreboards.</summary>
internal static class ClockLayout
{
    private const float Top = -14;

    public static void Build(SceneObject panels, MatchDirector match)
    {
        var group = panels.AddGroup("Clock");
        var block = group.AddGroup("Block");
        // Behind the face, or the digits would drown in it.
        var glow = block.AddImage("Glow", HudArt.ClockGlow).Fill(-30, -30, -30, -30);
        (glow.KeepsAspect, glow.Color) = (false, GameTimeController.Ending);
        block.AddPanel("Face", Theme.Panels.Glass with { Radius = 22 });
        block.AddComponent<Pokable>();
        match.gameTimePanel = group.AddComponent<GameTimeController>(clock =>
        {
            // Stays off until OnInit turns it on when the match raises gameInit, so no frame reads
            // the time before that.
            clock.Enabled = false;
            clock.txtGameTime = block.AddLabel("Time", "", Theme.Texts.Heading).Fill(6, 2, 6, 2);
            clock.lblShootout = block.AddLabel("Shoot-out", LocMan.Get("GAME_PENALTY_SHOOTOUT"), Theme.Texts.Caption with { Size = 20, MostLines = 2 }).Row(50, 48, 8, 8);
            clock.gameTimeGlow = glow.Object.AddComponent<AlphaPulser>(static pulser =>
            {
                // The pulse rests until GameTimeController switches it on for the warning.
                pulser.initialAnimating = false;
                pulser.minAlpha = 0.15f;
                pulser.maxAlpha = 0.9f;
                pulser.speed = 1.4f;
            });
            clock.gameTimeChoreo = AddChoreographer(group, block);
        });
    }

    private static Choreographer AddChoreographer(SceneObject group, SceneObject block)
    {
        var shutter = block.AddHiddenShutter().Centered(Anchor.Top, 0, Top, 118, ScoreboardLayout.Height);
        // Read only after Centered has placed the block, for the states below are built from it.
        // The winners state adds just the difference from Top, so the offset that the anchoring
        // gave the block is kept.
        var place = block.Rect.AnchoredPosition;
        return group.AddComponent<Choreographer>(choreographer =>
        {
            (choreographer.myTransform, choreographer.myShutter) = (block.Rect, shutter);
            choreographer.states =
            [
                new("intro", Vector2.Zero, Vector2.Zero, new Vector2(0, 100), visible: false),
                new("gameplay", Vector2.Zero, Vector2.Zero, place),
                new("winners", Vector2.Zero, Vector2.Zero, place with { Y = place.Y + ScoreboardLayout.Result - Top })
                {
                    wide = (Vector2.Zero, place with { Y = place.Y + ScoreboardLayout.WideResult - Top }),
                },
            ];
            (choreographer.initialState, choreographer.defaultTransitionLength) = ("intro", 0.4f);
        });
    }
}

using SkiaSharp;
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;
using Zendria.Engine.Ui.Icons;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>The lower right corner: the action button, with the time that is left beside it.</summary>
internal static class TurnPanelLayout
{
    private const float Height = 112;

    public static void Build(SceneObject panels, DoZiriVadeded match)
    {
        var group = panels.AddGroup("Turn");
        match.turnPanel = group.AddComponent<TurnPanelController>(turn =>
        {
            (turn.Enabled, turn.playerSelection) = (false, match.playerSelection);
            (turn.sndSubmitTurn, turn.sndTurnNearEnd) = (match.sounds.submitTurn, match.sounds.turnNearEnd);
            AddAction(group, turn);
            AddCountdown(group, turn);
            AddSigns(group, turn);
            turn.btnNextPlayer = group.AddIconButton(IconSet.Arrow, Theme.Buttons.Normal, match.OnNextPlayer)
                .Centered(Anchor.BottomRight, -392, 28, 84, 84).Object.AddHiddenShutter();
        });
    }

    private static void AddAction(SceneObject group, TurnPanelController turn)
    {
        var button = turn.submitButton = group.AddCustomButton("Submit", Theme.Buttons.Play, turn.OnSubmit).At(Anchor.BottomRight, -20, 18, 220, Height);
        button.playsAudio = false;
        var content = button.Content!.Object;
        turn.skipIcon = content.AddIcon(IconSet.Play).Centered(Anchor.Left, 14, 0, 56, 56);
        turn.spectateIcon = IconSet.Ball.Sprite;
        turn.lblSubmit = content.AddLabel("Text", "", Theme.Texts.Button).Fill(66, 4, 12, 4);
        turn.submitSpinner = button.AddBusySign();
    }

    private static void AddCountdown(SceneObject group, TurnPanelController turn)
    {
        var block = group.AddGroup("Countdown").AddGroup("Block");
        // Behind the face, or the seconds would drown in it.
        var glow = block.AddImage("Glow", s_glow).Fill(-26, -26, -26, -26);
        glow.KeepsAspect = false;
        turn.turnTimeGlow = glow.Object.AddComponent<AlphaPulser>(static pulser =>
            (pulser.initialAnimating, pulser.minAlpha, pulser.maxAlpha, pulser.speed) = (false, 0.1f, 0.9f, 2));
        block.AddPanel("Face", Theme.Panels.Glass);
        turn.lblState = block.AddLabel("State", "", Theme.Texts.OnColor with { Size = 19 }).Row(8, 26, 8, 8);
        turn.lblTurnTime = block.AddLabel("Seconds", "", Theme.Texts.Title).Row(32, 70, 6, 6);
        turn.pnlTurnTime = block.AddHiddenShutter().Centered(Anchor.BottomRight, -250, 18, 130, Height);
    }

    private static void AddSigns(SceneObject group, TurnPanelController turn)
    {
        var ready = group.AddPanel("Opponent is ready", Theme.Panels.Pill).Centered(Anchor.BottomRight, -206, 104, 60, 60).Object;
        ready.AddIcon(IconSet.Check).Share(0.75f);
        turn.otherPlayerSubmitted = ready.AddHiddenShutter();
        var watchers = group.AddPanel("Spectators", Theme.Panels.Glass).Centered(Anchor.BottomLeft, 20, 112, 96, 48).Object;
        watchers.AddIcon(IconSet.Friends).Centered(Anchor.Left, 6, 0, 38, 38);
        turn.lblSpectatorsCount = watchers.AddLabel("Count", "", Theme.Texts.OnColor).Fill(46, 0, 6, 0);
        turn.spectatorsPanel = watchers.AddHiddenShutter();
    }

    private static readonly Sprite s_glow = new(PaintGlow());

    private static PaintedTexture PaintGlow()
    {
        var picture = new PaintedTexture(180, 164) { Name = "Countdown glow" };
        picture.Paint(static canvas =>
        {
            using var light = Brush.Fill(SKColors.White, 9);
            canvas.DrawRoundRect(SKRect.Create(24, 24, 132, 116), 30, 30, light);
        });
        return picture;
    }
}

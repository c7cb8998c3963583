/*
 * Builds the turn controls and hands each to the TurnPanelController that runs them. Build makes
 * the controller first, with its helpers filling in the parts, and then the TurnBar, which needs
 * the finished buttons for its key signs. What moves with the bar is added to it; the menu, the
 * spectators and the hint belong to the group around it. Shutters start hidden, and the controller
 * opens them when their moment comes.
 */
using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>The bar at the bottom: menu, next player, the time that is left, and the big action button.</summary>
internal static class TurnPanelLayout
{
    /// <summary>Of everything in the bottom bar, and its distance from the edges.</summary>
    public const float Height = 88, Edge = 16;

    /// <summary>Where the strip above the bar begins.</summary>
    public const float StripBottom = Edge + Height + 10;

    /// <summary>
    /// The controller starts disabled, and its OnInit enables it once the match is ready. The
    /// helpers get it as an argument because match.turnPanel is assigned only when AddComponent
    /// returns.
    /// </summary>
    public static void Build(SceneObject panels, MatchDirector match)
    {
        var group = panels.AddGroup("Turn");
        var bar = group.AddGroup("Bar");
        match.turnPanel = group.AddComponent<TurnPanelController>(turn =>
        {
            (turn.Enabled, turn.playerSelection) = (false, match.playerSelection);
            (turn.sndSubmitTurn, turn.sndTurnNearEnd) = (match.sounds.submitTurn, match.sounds.turnNearEnd);
            AddAction(bar, turn);
            AddCountdown(bar, turn);
            AddSigns(bar, turn);
            AddWatchers(group, turn);
            AddHint(group, turn);
            // Outside the bar, so it stays at the window's edge when a wide window moves the bar
            // to the middle.
            turn.btnMenu = group.AddCustomButton(IconSet.Settings, Theme.Buttons.Plain, match.ShowMenu).At(Anchor.BottomLeft, Edge, Edge, Height, Height);
            // Gets no place here: TurnBar.Arrange sets it, as it does for the countdown, the
            // action button and its shield.
            turn.btnNextPlayer = bar.AddCustomButton(IconSet.NextPlayer, Theme.Buttons.Normal, match.OnNextPlayer).Object.AddHiddenShutter();
        });
        // Reads match.turnPanel, so it has to follow the assignment above. In a wide window the
        // action button is 448 wide and its key begins at 448 - 18 - 88 = 342, just right of the
        // question, which ends at 14 + 322 = 336.
        var parts = bar.AddComponent<TurnBar>(made => (made.Turn, made.Fade, made.EndKey, made.NextKey) = (
            match.turnPanel,
            bar.AddComponent<CanvasGroup>(),
            AddKey(match.turnPanel.submitButton.Content!.Object, "KEY_SPACE").Centered(Anchor.Right, -18, 0, 88, 38),
            AddKey(match.turnPanel.btnNextPlayer.Object, "KEY_TAB").Centered(Anchor.Bottom, 0, -10, 58, 30)));
        bar.WhenTurned(parts.Arrange);
    }

    private static void AddAction(SceneObject group, TurnPanelController turn)
    {
        var button = turn.submitButton = group.AddCustomButton("Submit", Theme.Buttons.Play, () => turn.Press());
        // OnSubmit and Ask play their own sounds, and the button's would come on top of them.
        button.playsAudio = false;
        turn.busyAnswer = button.Object.AddComponent<Pokable>();
        var content = button.Content!.Object;
        turn.skipIcon = content.AddIcon(IconSet.Play).Centered(Anchor.Left, 18, 0, 56, 56);
        turn.lblSubmit = content.AddLabel("Text", "", Theme.Texts.Button).Centered(Anchor.Left, 78, 0, 256, 50);
        turn.lblPlanned = content.AddLabel("Planned", "", Theme.Texts.Caption with { Size = 21 }).Centered(Anchor.Left, 78, -23, 256, 28);
        // Takes the icon's place at the left while the button waits; lblWaiting begins at 70 to
        // leave it free.
        turn.submitSpinner = button.AddBusySign();
        turn.submitSpinner.spinnerImage?.Centered(Anchor.Left, 14, 0, 50, 50);
        // Lies beside the button in the group, not inside it, and Arrange gives both the same
        // rectangle.
        turn.submitShield = group.AddPressShield();
        turn.submitShield.Answer = turn.busyAnswer;
        // For a penalty without a chosen spot the shield stays up endlessly. A press then pokes
        // busyAnswer, and PointAtSpots pulses the hint that tells what to choose.
        turn.busyAnswer.Poked += turn.PointAtSpots;
        turn.lblWaiting = content.AddLabel("Waiting", "", Theme.Texts.Caption with { Size = 24, Smallest = 16, MostLines = 1 }).Fill(70, 6, 10, 6);
        // As wide as the key beside it leaves it in a wide window.
        turn.lblQuestion = content.AddLabel("Question", "", Theme.Texts.Caption with { Smallest = 16, MostLines = 2 }).Centered(Anchor.Left, 14, 0, 322, 72);
        turn.pnlQuestion = turn.lblQuestion.Object.AddHiddenShutter();
        // Ask pulses the question, also when it is open already and the second press came too soon
        // to count as a yes.
        turn.pnlQuestion.pulseScale = 1.1f;
    }

    private static void AddCountdown(SceneObject group, TurnPanelController turn)
    {
        var block = group.AddGroup("Countdown").AddGroup("Block");
        // Behind the face, or the seconds would drown in it.
        var glow = block.AddImage("Glow", HudArt.CountdownGlow).Fill(-26, -26, -26, -26);
        // The glow reaches 26 beyond each side of the block, 184 by 140 around 132 by 88, so it
        // must stretch.
        glow.KeepsAspect = false;
        turn.turnTimeGlow = glow.Object.AddComponent<AlphaPulser>(static pulser =>
        {
            // Still at first: CountDown starts the pulse in the last five seconds, if the user
            // still has to answer.
            pulser.initialAnimating = false;
            pulser.minAlpha = 0.1f;
            pulser.maxAlpha = 0.9f;
            pulser.speed = 2;
        });
        block.AddPanel("Face", Theme.Panels.Glass);
        block.AddComponent<Pokable>();
        turn.lblState = block.AddLabel("State", "", Theme.Texts.Caption with { Size = 20 }).Row(7, 24, 6, 6);
        turn.lblTurnTime = block.AddLabel("Seconds", "", Theme.Texts.Heading with { Size = 48 }).Row(28, 54, 6, 6);
        turn.pnlTurnTime = block.AddHiddenShutter();
    }

    private static void AddSigns(SceneObject group, TurnPanelController turn)
    {
        // Sits on the upper right corner of the action button, whose top is at 16 + 88 = 104,
        // while the sign begins at 78.
        var ready = group.AddPanel("Opponent is ready", Theme.Panels.Pill).Centered(Anchor.BottomRight, -2, 78, 52, 52).Object;
        ready.AddIcon(IconSet.Check).Share(0.75f);
        turn.otherPlayerSubmitted = ready.AddHiddenShutter();
    }

    private static void AddWatchers(SceneObject group, TurnPanelController turn)
    {
        // Between the boards of the match and those of its result.
        var watchers = group.AddPanel("Spectators", Theme.Panels.Glass).Centered(Anchor.TopRight, -16, -142, 90, 40).Object;
        watchers.AddIcon(IconSet.Friends).Centered(Anchor.Left, 6, 0, 33, 33);
        turn.lblSpectatorsCount = watchers.AddLabel("Count", "", Theme.Texts.OnColor).Fill(42, 0, 6, 0);
        turn.spectatorsPanel = watchers.AddHiddenShutter();
    }

    private static SceneObject AddKey(SceneObject button, string name)
    {
        // The name serves twice, as the object's name and as the key of the translated text.
        var key = button.AddPanel(name, s_key);
        // Otherwise the sign would catch presses meant for the button under it.
        key.CatchesPointer = false;
        key.Object.AddLabel("Name", LocMan.Get(name), s_keyName).Fill(4, 2, 4, 4);
        return key.Object;
    }

    private static readonly PanelStyle s_key = new(9, Color.White, Theme.Colors.Snow) { Border = 3, BorderColor = Theme.Colors.Ink, Rim = 0.5f };
    private static readonly TextStyle s_keyName = Theme.Texts.Strong with { Size = 20, Smallest = 12, MostLines = 1 };

    private static void AddHint(SceneObject group, TurnPanelController turn)
    {
        // Without place or size until WriteHint sets both, which happens before the first Show.
        // The anchor has to stay Bottom, since IsHintFree reckons from the middle of that edge.
        var hint = group.AddPanel("Hint", Theme.Panels.Glass).Centered(Anchor.Bottom, 0, 0, 0, 0).Object;
        hint.AddIcon(IconSet.Friends).Centered(Anchor.Left, 14, 0, 44, 44);
        turn.lblHint = hint.AddLabel("Text", LocMan.Get("GAME_PLAN_HINT"), Theme.Texts.Caption).Fill(62, 4, 14, 4);
        hint.AddComponent<Pokable>();
        turn.pnlHint = hint.AddHiddenShutter();
    }
}

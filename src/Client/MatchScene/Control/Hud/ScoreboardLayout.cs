/*
 * Builds the scoreboards of both sides and hands their controllers to the match as semaphores,
 * home first. Add makes one board: it sets the controller's side and alignment, then lets the
 * other methods add the face, the points, the user's sign, the shoot-out and the line-up. Those
 * read leftAlign to mirror what they place, so it has to be set before they run. The choreographer
 * at the end holds the positions between which the controller moves its board during a match.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>Two boards that mirror each other: crests outside, scores inside beside the clock.</summary>
internal static class ScoreboardLayout
{
    /// <summary>
    /// Used by the intro only in a tall window; a wide one puts the boards at Top, in its corners.
    /// </summary>
    public const float IntroTop = -560;

    private const float Width = 284, Top = -14;

    // During the intro, a wide window has the line-ups in its upper corners: between them are the players, and below them the goalkeepers.
    private const float WideEdge = 24;

    /// <summary>With a narrow row at the lower edge, for what matters less.</summary>
    public const float Height = 88 + Footer;

    /// <summary>
    /// The names' group ends this far above the lower edge, so its middle lies 10 higher than the
    /// board's.
    /// </summary>
    public const float Footer = 20;

    /// <summary>The upper edge below the result. The word above is larger in a wide window.</summary>
    public const float Result = -196, WideResult = Result - 44;

    /// <summary>From the middle to the boards' outer edges.</summary>
    public const float Side = 62 + Width;

    /// <summary>
    /// Measured from the outer edge: the crest ends at 9 + 68 = 77, the column runs from 82 to 208,
    /// and the score begins at 284 - 9 - 60 = 215. A wider column would run into the score.
    /// </summary>
    private const float Column = 82, ColumnWidth = 126, ExperienceWidth = 78;
    /// <summary>
    /// From the window's middle to the middle of a board: 346 - 142 = 204.
    /// </summary>
    private const float FromMiddle = Side - Width / 2;

    private static readonly PanelStyle s_face = new(18, Color.White, Color.Hex(0xD8DAE4)) { Gloss = 0.25f, Rim = 0.5f };
    private static readonly PanelStyle s_frame = new(23, Theme.Colors.Ink, Theme.Colors.Ink) { Shadow = 8 };
    private static readonly PanelStyle s_own = new(28, Theme.Colors.Sun, Theme.Colors.SunDeep);
    private static readonly PanelStyle s_scoreBack = new(14, Theme.Colors.Ink.WithAlpha(0.28f), Theme.Colors.Ink.WithAlpha(0.4f));
    private static readonly PanelStyle s_ownSign = new(13, Theme.Colors.Sun, Theme.Colors.SunDeep) { Border = 3, BorderColor = Theme.Colors.Ink };
    private static readonly PanelStyle s_dot = new(13, Color.White, Color.White) { Border = 4, BorderColor = Theme.Colors.Ink };

    private static readonly TextStyle s_name = Theme.Texts.Caption with { Outline = 0.15f, Drop = 0.03f, LineHeight = 0.95f };

    /// <summary>
    /// Index 0 is home and stands on the left, index 1 is away and stands on the right.
    /// </summary>
    public static void Build(SceneObject panels, MatchDirector match) =>
        match.semaphores = [Add(panels, UserSide.Home, true), Add(panels, UserSide.Away, false)];

    private static TeamSemaphoreController Add(SceneObject panels, UserSide side, bool left)
    {
        var board = panels.AddGroup($"{side} scoreboard");
        return board.AddComponent<TeamSemaphoreController>(controller =>
        {
            // The controller starts disabled, and nothing in this layout turns it on.
            controller.Enabled = false;
            controller.MySide = side;
            controller.leftAlign = left;
            controller.xpDefaultColor = Theme.Colors.Snow.WithAlpha(0.75f);
            // Added before the frame and 6 larger on each side, so that only a rim of it shows
            // around the board.
            controller.backGlow = board.AddPanel("Own side", s_own).Fill(-6, -6, -6, -6).Object;
            AddFace(board.AddPanel("Frame", s_frame).Object, controller);
            AddPoints(board, controller);
            AddOwnSign(board, controller);
            AddShootout(board, controller);
            LineupLayout.Build(board, controller);
            controller.choreographer = AddChoreographer(board, left ? -1 : 1);
            board.AddComponent<Pokable>().Poked += controller.ShowPlayers;
        }).At(Anchor.Top, 0, 0, Width, Height);
    }

    private static void AddFace(SceneObject frame, TeamSemaphoreController board)
    {
        // Outer is the edge away from the clock. Multiplying by side turns a distance from that
        // edge inwards: the crest stands at 9 on the left board and at -9 on the right one.
        var (outer, inner) = board.leftAlign ? (Anchor.Left, Anchor.Right) : (Anchor.Right, Anchor.Left);
        var (side, align) = board.leftAlign ? (1, TextAlign.Left) : (-1, TextAlign.Right);
        var face = frame.AddPanel("Colour", s_face).Fill(5, 5, 5, 5);
        board.backgroundFiller = face;
        board.crestImage = frame.AddGroup("Crest").AddComponent<RawImage>().At(outer, side * 9, 0, 68, 68);
        var names = frame.AddGroup("Names");
        names.Rect.Stretch(0, Footer, 0, 0);
        board.teamName = names.AddLabel("Team", "", s_name with { Size = 23 }, align).At(outer, side * Column, 12, ColumnWidth, 32);
        board.userName = names.AddLabel("User", "", s_name with { Size = 17 }, align).At(outer, side * Column, -18, ColumnWidth, 24);
        var score = frame.AddPanel("Score", s_scoreBack).Centered(inner, side * -9, 0, 60, 84).Object;
        board.scoreDisplay = score.AddLabel("Goals", "", Theme.Texts.Title with { Size = 54, LowerColor = null }).Fill(2, 0, 2, 0);
        // The score has a shutter of its own, since it stays hidden in the intro while the names
        // are already there.
        board.scoreShutter = score.AddHiddenShutter();
    }

    // In play the points take the place of the user's name. The experience stays in the background.
    private static void AddPoints(SceneObject board, TeamSemaphoreController controller)
    {
        var (outer, inner) = controller.leftAlign ? (Anchor.Left, Anchor.Right) : (Anchor.Right, Anchor.Left);
        var side = controller.leftAlign ? 1 : -1;
        var points = board.AddGroup("Points");
        // The height matches the user's name, which this bar covers: the name is at 10 - 18 = -8
        // from the board's middle, the bar at 10 - 19 = -9.
        var track = points.AddPanel("Power-up points", Theme.Panels.Bar).Centered(outer, side * Column, Footer / 2 - 19, ColumnWidth, 28).Object;
        controller.powerupBar = ValueBarLayout.Fill(track);
        controller.powerupBar.ptsDisplayText?.Style = Theme.Texts.Caption with { Size = 19 };
        // Both bars grow from the outside in, and tell their changes at their inner ends: elsewhere they would look like goals.
        track.FindDeepChild("Way")?.Transform.LocalScale = new Vector3(side, 1, 1);
        if (track.FindDeepChild("Change")?.GetComponent<Label>() is { } change)
            (change.Style, _) = (Theme.Texts.Caption with { Size = 17 }, change.Centered(inner, side * -3, 0, 38, 24));
        track.AddIcon(IconSet.Bolt).Centered(outer, side * -8, 0, 38, 38);
        (controller.powerupSlider, controller.powerupPoke) = (track, track.AddComponent<Pokable>());
        // The handler belongs to the class and not to this board, so both bars give the same
        // explanation.
        controller.powerupPoke.Poked += TeamSemaphoreController.ExplainPower;
        // The text has its place from the controller: beside the score, below the points. It grows towards the clock: on its other side
        // is the user's own sign.
        var place = points.AddGroup("Experience").At(outer, side * (Column + ColumnWidth - ExperienceWidth + 15), 5, 0, 0);
        controller.xpText = place.AddLabel("XP", "0 XP", Theme.Texts.Caption with { Size = 18 }).Centered(Anchor.Center, 0, 0, ExperienceWidth, 22);
        // With its pivot at the outer end, the text keeps that end in place while CountXP scales
        // it.
        controller.xpText.Object.Rect.Pivot = outer;
        // At most 78 * 1.5 = 117 wide at the height of the animation.
        controller.maxScale = 1.5f;
        // One shutter for the bar and the experience together, so they come and go as one.
        controller.gameplayHUD = points.AddHiddenShutter();
    }

    // On the lower end of the user's own crest.
    private static void AddOwnSign(SceneObject board, TeamSemaphoreController controller)
    {
        // Both the corner and the offset are mirrored, which keeps the sign below the crest on
        // either board.
        var (corner, side) = controller.leftAlign ? (Anchor.BottomLeft, 1) : (Anchor.BottomRight, -1);
        controller.ownSign = board.AddPanel("You", s_ownSign).Centered(corner, side * 13, 7, 60, 24).Object;
        controller.ownSign.AddLabel("Text", LocMan.Get("GAME_YOU"), Theme.Texts.CardNumber with { Size = 20 }).Fill();
    }

    /// <summary>
    /// Makes one dot for each kick of a round. The dots' order is the kicks' order, on which
    /// UpdateShootoutDots relies when it uses the index as the kick's number. They are anchored at
    /// the left on both boards, so both sides read from left to right.
    /// </summary>
    private static void AddShootout(SceneObject board, TeamSemaphoreController controller)
    {
        // Without rules a round has five kicks.
        var kicks = GameBootstrapper.initRules?.PenaltyShootoutRoundLength ?? 5;
        // Below the names, where the experience stands in play.
        var (outer, side) = controller.leftAlign ? (Anchor.BottomLeft, 1) : (Anchor.BottomRight, -1);
        var row = board.AddGroup("Shoot-out").Centered(outer, side * Column, 8, ColumnWidth, 26);
        // Five kicks give 126 / 5 = 25.2 for each, and the dots shrink to that width. With three
        // the step is 42 and the dots stay 26 wide, with gaps between them.
        var step = ColumnWidth / kicks;
        controller.shootoutDots = [.. Enumerable.Range(0, kicks).Select(kick =>
            row.AddPanel($"Kick {kick + 1}", s_dot).Centered(Anchor.Left, step * kick, 0, Math.Min(step, 26), 26))];
        controller.shootoutShutter = row.AddHiddenShutter();
    }

    /// <summary>
    /// Here side is -1 for the left board, the opposite of the other methods: positions count from
    /// the window's middle outwards, not from the board's edge inwards.
    /// </summary>
    private static Choreographer AddChoreographer(SceneObject board, int side) => board.AddComponent<Choreographer>(choreographer =>
    {
        // TeamSemaphoreController asks for these states by name, so a name can change only in both
        // places. In play the boards stand at -204 and 204. In a wide intro, 24 + 142 = 166 from
        // the window's side leaves 24 free beside the board. In wide statistics the left board is
        // at 402 - 204 = 198, so its outer edge is at 56, flush with the statistics below.
        choreographer.states =
        [
            new("intro", Vector2.Zero, Vector2.Zero, new Vector2(side * FromMiddle, IntroTop))
            {
                wide = (new Vector2(side * 0.5f, 0), new Vector2(-side * (WideEdge + Width / 2), Top)),
            },
            new("gameplay", Vector2.Zero, Vector2.Zero, new Vector2(side * FromMiddle, Top)),
            new("winners", Vector2.Zero, Vector2.Zero, new Vector2(side * FromMiddle, Result))
            {
                wide = (Vector2.Zero, new Vector2(side * FromMiddle, WideResult)),
            },
            new("stats", Vector2.Zero, Vector2.Zero, new Vector2(side * FromMiddle, Result))
            {
                wide = (Anchor.Left - Anchor.Center, new Vector2(StatsLayout.WideMiddle + side * FromMiddle, StatsLayout.WideTop)),
            },
        ];
        (choreographer.initialState, choreographer.defaultTransitionLength) = ("intro", 0.5f);
    });
}

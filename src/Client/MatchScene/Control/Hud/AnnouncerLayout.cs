/*
 * Builds the banner that match.announcer drives and the goal graphic that match.goalSplash drives.
 * The banner's shutter ties it together: when it starts to show, Fit sizes, scales and places the
 * banner; when it is fully hidden, OnNext lets a waiting message in. The choreographer has a place
 * for each phase of the match, while Fit moves the banner within the group. Build needs
 * match.playerNamesContainer to exist, because the goal graphic adds a CanvasGroup to it.
 */
using Zendria.Client.MatchScene.Control.Layout;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The banner, and the graphic after a goal.</summary>
internal static class AnnouncerLayout
{
    private const float Widest = 680, Height = 66, TurnScale = 0.75f, Gap = 16, Result = -64, WideResult = -38, WideIntro = -34;

    // How large the result is at most, and how wide.
    private static readonly (float Scale, float Width) s_tallResult = (1.8f, Widest), s_wideResult = (2.1f, 880);

    private static readonly TextStyle s_text = Theme.Texts.Heading with { Size = 36 };

    public static void Build(SceneObject panels, MatchDirector match)
    {
        var place = panels.AddGroup("Announcer");
        var banner = place.AddPanel("Banner", Theme.Panels.Ribbon);
        var text = banner.Object.AddLabel("Text", "", s_text).Fill(20, 8, 20, 2);
        match.announcer = place.AddComponent<AnnouncerController>(announcer =>
        {
            (announcer.titleText, announcer.myShutter) = (text, banner.Centered(Anchor.Center, 0, 0, Widest, Height).Object.AddHiddenShutter());
            // SetText stores the text and the lasting flag before it shows the shutter, so Fit
            // measures the new message. Without the second handler HasText would stay true, and
            // later messages would only wait.
            announcer.myShutter.startedShowing += Fit;
            announcer.myShutter.fullyHidden += announcer.OnNext;
        }).At(Anchor.Top, 0, 0, Widest, Height);
        // Turning the window changes which limits hold for a result. With no message there is
        // nothing to do, as the next one is fitted when it shows.
        place.WhenTurned(_ =>
        {
            if (match.announcer.HasText) Fit();
        });
        place.AddComponent<Choreographer>(static choreographer =>
        {
            choreographer.states =
            [
                new("intro", Vector2.Zero, Vector2.Zero, new Vector2(0, ScoreboardLayout.IntroTop)) { wide = (Vector2.Zero, new Vector2(0, WideIntro)) },
                new("gameplay", Vector2.Zero, Vector2.Zero, new Vector2(0, -148)),
                new("winners", Vector2.Zero, Vector2.Zero, new Vector2(0, Result)) { wide = (Vector2.Zero, new Vector2(0, WideResult)) },
                // Above the team.
                new("stats", Vector2.Zero, Vector2.Zero, new Vector2(0, Result)) { wide = (Vector2.Zero, new Vector2(StatsLayout.WideReach / 2, WideResult)) },
            ];
            (choreographer.initialState, choreographer.defaultTransitionLength) = ("intro", 0.4f);
        });
        match.goalSplash = AddSplash(panels.Scene, match.playerNamesContainer);

        void Fit()
        {
            // The label's side insets take 40 of the 80 added, which leaves 40 spare.
            var width = Math.Clamp(text.PreferredWidth + 80, 150, Widest);
            banner.Object.Rect.SetSize(new Vector2(width, Height));
            // The result is what everybody has played for. Another turn is no news: it must hide neither the far goal nor what the rival says.
            var (isResult, isTurn) = (match.announcer.IsLasting, MatchDirector.State > MatchState.Intro && !MatchDirector.match.PenaltyMode);
            var most = place.Scene.App.Graphics.IsWide ? s_wideResult : s_tallResult;
            // A long result grows less, so that it stays within the limit: on a tall screen a
            // width of 500 gives 680 / 500 = 1.36, while 300 would give 2.27 and is held at 1.8.
            var scale = isResult ? Math.Min(most.Scale, most.Width / width) : isTurn ? TurnScale : 1;
            place.Transform.LocalScale = new Vector3(scale);
            banner.Object.Rect.AnchoredPosition = isTurn && !isResult ? PlaceTurn(width, panels.Rect.Rect.Width) : Vector2.Zero;
        }
    }

    // Below the boards, or beside them where there is room: in a wide window players stand right below.
    private static Vector2 PlaceTurn(float width, float screen)
    {
        // The banner's position is scaled with its group, so distances on screen are divided by
        // TurnScale: the gap of 16 becomes 21.3 here and is 16 again when shown.
        const float side = ScoreboardLayout.Side / TurnScale, gap = Gap / TurnScale;
        // Beside the boards, the banner's right edge ends one gap to the left of them; below, its
        // left edge lines up with theirs.
        return width + 2 * gap < screen / 2 / TurnScale - side ? new Vector2(-side - gap - width / 2, 153) : new Vector2(width / 2 - side, -36);
    }

    // Hangs in front of the camera that is in use.
    private static GoalSplashAnimator AddSplash(Scene scene, SceneObject names)
    {
        var splash = scene.Add("Goal splash");
        var pivot = splash.AddChild("Pivot");
        var picture = pivot.AddChild("Picture");
        // Stands upright and faces the camera.
        picture.Transform.LocalAngles = new Vector3(-90, 0, 0);
        picture.AddComponent<MeshRenderer>(static renderer =>
            (renderer.Mesh, renderer.Material) = (MeshShapes.Level(GoalSplashAnimator.Size.X, GoalSplashAnimator.Size.Y), new Material(ShaderNames.Flat) { MainTexture = HudArt.PaintGoal() }));
        var plate = ScorerPlate.Add(pivot, GoalSplashAnimator.Size.X / HudArt.GoalWidth);
        pivot.SetActive(false);
        return splash.AddComponent<GoalSplashAnimator>(animator =>
            (animator.pivotObject, animator.Plate, animator.playerNames) = (pivot, plate, names.AddComponent<CanvasGroup>()));
    }
}

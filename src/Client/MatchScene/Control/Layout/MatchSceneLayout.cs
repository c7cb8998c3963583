using Zendria.Client.Customization;
using Zendria.Client.DevTools;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Control.Talk;
using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Labels;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>
/// Builds a match scene from the ground up. Every part has a builder of its own, which adds its objects and hands
/// them to the controller. What is built later lies above.
/// </summary>
public static class MatchSceneLayout
{
    public static void Build(Scene scene, StadiumLook look)
    {
        var root = scene.Add("Match");
        root.AddComponent<GameBootstrapper>();
        // The launcher wakes it once the match is there.
        var match = root.AddComponent<MatchDirector>(static match => match.Enabled = false);
        CrestRenderer.Build(scene);
        JerseyRenderer.Build(scene);
        BuildStage(scene, look, match);
        BuildHud(scene, match);
        var hub = HubLayout.BuildMatch(scene);
        match.tutRunner = hub.tutorialRunner;
        hub.notificationMgr.FindBoards = static () => MatchDirector.State is > MatchState.Intro and < MatchState.MatchOver ? ScoreboardLayout.Side * HudGrowth.Scale : null;
        hub.fader.InstaShowLoading();
        WaitingLayout.Build(AddCanvas(scene, "Waiting").Object, match);
    }

    private static void BuildStage(Scene scene, StadiumLook look, MatchDirector match)
    {
        var rules = GameBootstrapper.initRules ?? GameRules.LoadShipped();
        PitchLayout.Build(scene, look, rules, match);
        SoundsLayout.Build(scene, look, match);
        TilesLayout.Build(scene.Add("Tiles"), match);
        PlayersLayout.Build(scene.Add("Players"), match);
        BallLayout.Build(scene.Add("Ball"), match);
        CamerasLayout.Build(scene, match);
    }

    private static void BuildHud(Scene scene, MatchDirector match)
    {
        match.myCanvas = AddCanvas(scene, "Head-up display");
        var canvas = match.myCanvas.Object;
        SurfaceLayout.Build(canvas, match);
        match.playerNamesContainer = canvas.AddGroup("Names");
        match.viewScroller.findNamed = match.playerNamesContainer.AddComponent<NameLabelSpacing>().FindAt;
        // Until a camera shows the players.
        match.playerNamesContainer.SetActive(false);
        match.popupContainer = canvas.AddGroup("Popups");
        PopupLayout.Build(match.popupContainer, match);
        var boards = AddLarge(canvas, "Boards");
        BuildBoards(boards, match);
        match.gameplayUI = AddLarge(canvas, "Gameplay");
        BuildPanels(match.gameplayUI, match);
        match.replayUI = AddLarge(canvas, "Replay");
        ReplayLayout.Build(match.replayUI, match);
        MenuLayout.Build(AddLarge(canvas, "Menus"), match);
        OptionsLayout.Build(canvas.AddGroup("Settings"), match);
        MenuLayout.AddShield(canvas, match);
        DebugLayout.Build(canvas, match);
        EditorLayout.Build(scene, match, boards, match.gameplayUI);
    }

    // How the match stands: for those who watch a recorded one, too.
    private static void BuildBoards(SceneObject panels, MatchDirector match)
    {
        // The stands behind the bars would make them hard to read.
        var upper = panels.AddPanel("Upper band", s_band).Row(0, 126);
        upper.CatchesPointer = false;
        var lower = panels.AddPanel("Lower band", s_band);
        lower.Fill().CatchesPointer = false;
        (lower.Object.Rect.AnchorMax, lower.Object.Rect.OffsetMax) = (Anchor.BottomRight, new Vector2(0, 150));
        panels.WhenTurned(isWide =>
        {
            // A wide window shows the boards and the first rows there, beside the bars, and below them grass that lies in the shade.
            upper.Object.SetActive(!isWide);
            lower.Style = new(0, s_band.Lower, isWide ? Theme.Colors.Ink.WithAlpha(0.6f) : s_band.Upper);
        });
        ScoreboardLayout.Build(panels, match);
        ClockLayout.Build(panels, match);
        StatsLayout.Build(panels, match);
        AnnouncerLayout.Build(panels, match);
    }

    private static void BuildPanels(SceneObject panels, MatchDirector match)
    {
        PlayerHudLayout.Build(panels, match);
        TurnPanelLayout.Build(panels, match);
        EmotesLayout.Build(panels, match);
        SignsLayout.Build(panels, match);
        PromptsLayout.Build(panels, match);
        ChatLayout.Build(panels, match);
    }

    private static readonly PanelStyle s_band = new(0, Theme.Colors.Night.WithAlpha(0.95f), Theme.Colors.Night.WithAlpha(0));

    private static SceneObject AddLarge(SceneObject canvas, string name)
    {
        var group = canvas.AddGroup(name);
        group.AddComponent<HudGrowth>();
        return group;
    }

    private static Canvas AddCanvas(Scene scene, string name) => scene.AddRect(name).AddComponent<Canvas>();
}

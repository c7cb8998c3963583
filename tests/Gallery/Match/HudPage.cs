using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.Services.Localisation;
using Zendria.Core.Customization;

namespace Zendria.Gallery.Match;

/// <summary>The whole match scene in one state, with everything that then stands in front of the pitch.</summary>
public abstract class HudPage(string name, MatchState state) : IGalleryScene
{
    public string Name => "Match/" + name;

    /// <summary>Seconds of the match and of the state.</summary>
    protected virtual (int Match, int State) Times => (143, 17);

    // The scene reads its texts while it is built: they have to be there before.
    public void Build(Scene scene)
    {
        var scenes = scene.App.Scenes;
        if (scenes.Find<LocMan>() == null) scenes.Lasting.Add("Texts").AddComponent<LocMan>();
        scenes.Load(BuildMatch);
    }

    /// <summary>What has happened so far.</summary>
    protected virtual void Prepare(MatchSnapshot match) { }

    /// <summary>Called when the scene has come up.</summary>
    protected virtual void Show(MatchDirector scene) { }

    public virtual void Script(GalleryScript script) { }

    private void BuildMatch(Scene scene)
    {
        var match = CreateMatch();
        Prepare(match);
        var client = new ShownClient(scene.App.Clock, match, state);
        client.SetGameTime(Times.Match);
        client.SetStateTime(Times.State);
        GameBootstrapper.launchMode = GameBootstrapper.LaunchMode.LocalDebug;
        (GameBootstrapper.initRules, GameBootstrapper.initSide, GameBootstrapper.gameReady) = (match.Rules, SampleFixture.Side, true);
        MatchSceneLayout.Build(scene, SampleFixture.Current.Stadium);
        scene.Add("Stage").AddComponent<HudStage>(stage => (stage.Client, stage.Show) = (client, Show));
    }

    private static MatchSnapshot CreateMatch()
    {
        CustomizationManager.EnsureRegistered();
        var rules = GameRules.LoadShipped();
        rules.SetAsDefault();
        var match = SampleFixture.Current.CreateMatch(rules);
        (match.TurnID, match.HomeScore, match.AwayScore) = SampleFixture.Side == UserSide.Home ? (7, 2, 1) : (7, 1, 2);
        match.HomePts = 60;
        match.AwayPts = 35;
        match.HomeXP = 340;
        match.AwayXP = 215;
        match.ResetToFormations();
        match.ResetBall(0);
        return match;
    }
}

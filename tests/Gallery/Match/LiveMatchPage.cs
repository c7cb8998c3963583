using Newtonsoft.Json.Linq;
using Zendria.Client;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.Services.Localisation;
using Zendria.Core.Foundation;
using Zendria.Core.Foundation.Texts;

namespace Zendria.Gallery.Match;

/// <summary>A match against the bot on the local server. The script leads to what is worth seeing.</summary>
internal abstract class LiveMatchPage : IGalleryScene
{
    public abstract string Name { get; }

    private protected virtual GameBootstrapper.LaunchMode Mode => GameBootstrapper.LaunchMode.LocalDebug;

    private protected static MatchDirector Match => MatchDirector.Current;

    public virtual void Build(Scene scene)
    {
        var rules = JsonText.ParseObject(Util.loadDataAsset("DataFiles/default-rules"));
        rules["introTime"] = 1;
        Change(rules);
        StaticData.launchRules = new GameRules(rules);
        SampleFixture.Current.ChooseTeams(StaticData.launchRules);
        GameBootstrapper.launchMode = Mode;
        // The layout reads its texts while it is built, so they must be there before.
        var texts = scene.App.Scenes.Lasting.Add("Texts");
        texts.AddComponent<LocMan>();
        scene.App.Scenes.Load(match =>
        {
            match.Add("End").AddComponent<MatchEnd>(end => end.Texts = texts);
            MatchSceneLayout.Build(match, SampleFixture.Current.Stadium);
        });
    }

    public abstract void Script(GalleryScript script);

    private protected virtual void Change(JObject rules) { }

    private protected static void WaitFor(GalleryScript script, MatchState state) =>
        script.Until($"{state} begins", () => MatchDirector.State == state);

    /// <summary>Whoever leaves the page leaves the match.</summary>
    private sealed class MatchEnd : Component
    {
        public SceneObject? Texts { get; set; }

        protected override void OnDestroyed()
        {
            Texts?.Destroy();
            (StaticData.launchRules, GameBootstrapper.replay) = (null, null);
            GameBootstrapper.notifyQuit(true, null);
        }
    }
}

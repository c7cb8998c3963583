/*
 * Runs a live match in practice mode and lets a Pupil follow its tutorial to the end, once the
 * intro has begun and the screen has faded in.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.Services;
using Zendria.Gallery.Match;

namespace Zendria.Gallery.Tutorial;

/// <summary>The guided match, from the greeting to the first goal.</summary>
internal sealed class FirstMatchPage : LiveMatchPage
{
    public override string Name => "Tutorial/First match";

    private protected override GameBootstrapper.LaunchMode Mode => GameBootstrapper.LaunchMode.LocalPractice;

    public override void Build(Scene scene)
    {
        // Cleared before the match is built, so that an earlier run's setting doesn't count as
        // having had the tutorial.
        SettingsManager.Instance["tutorial.main-gameplay"].AsBool = false;
        base.Build(scene);
    }

    public override void Script(GalleryScript script)
    {
        script.Until("the teams come out", static () => MatchDirector.State == MatchState.Intro && !UIManager.Fader.IsAnimating);
        // The runner is fetched anew at each use, as it needn't exist yet when the script is
        // written.
        new Pupil(static () => Match.tutRunner!).Learn(script);
    }
}

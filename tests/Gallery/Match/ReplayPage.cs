using Newtonsoft.Json.Linq;
using Zendria.Client.MatchNetwork;
using Zendria.Core.Foundation.Machine;
using Zendria.Core.Simulation.Replays;

namespace Zendria.Gallery.Match;

/// <summary>A recorded match that comes with the game: the bar goes to any of its turns, the button plays one.</summary>
internal sealed class ReplayPage : LiveMatchPage
{
    public override string Name => "Match/Replay";

    public override void Script(GalleryScript script)
    {
        WaitFor(script, MatchState.TurnStaging);
        script.Do("go to the fourth turn", static () => Match.seekBar.Value = 3);
        script.Until("the curtain is open", static () => !Client.Ui.UIManager.Fader.IsAnimating);
        script.Do("play it", static () => Match.OnReplayPlayOneTurn());
        WaitFor(script, MatchState.TurnPlayback);
        WaitFor(script, MatchState.TurnStaging);
    }

    private protected override void Change(JObject rules) => GameBootstrapper.replay = new ReplayDecoder(Path.Combine(AssetFolder.Find(), "Replays", "sharks-at-home.zuvo"));
}

/*
 * Collects the prize of a finished league. The base script opens the league, the claim is made,
 * and the script itself supplies the server's answer: three stickers and 120 coins. Then it goes
 * back from the rewards to the league.
 */
using Zendria.Client.Backend.Requests.Leagues;
using Zendria.Client.FrontEnd.Leagues;
using Zendria.Core.Records.Possessions;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.Competition;

/// <summary>The user was second in a league, and collects his cup.</summary>
internal sealed class LeaguePrizePage() : OneLeaguePage("League prize", SampleLeagues.Over)
{
    public override void Script(GalleryScript script)
    {
        base.Script(script);
        script.Do("claim", static () => UIManager.FindPanel<LeagueDetailsPanel>("league")!.OnViewPrize());
        // The answer comes after the claim, because that is what it replies to.
        script.Do("it comes", () => Session.AnswerSocial(data: new CollectLeagueRewards.Rewards(
            [new VorizaUserItem { ItemId = "hahaha-sticker", Item = SampleStore.Sticker("hahaha"), Count = 3 }], [(VorizaMoneyValue)VorizaMoneyValue.MakeCoins(120)])));
        script.Until("the cup stands there", static () => UIManager.IsAt("rewards"));
        script.Do("go back", static () => UIManager.PopPanel());
        script.Until("the coins fly", static () => UIManager.IsAt("league"));
    }
}

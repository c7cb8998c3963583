using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.World;

/// <summary>All figures of the world, from the shipped data file. Those of the store have one of their own.</summary>
/// <param name="LineUps">Where a bot may have his players, in the order of the rules' own formation.</param>
public sealed record WorldData(
    WorldData.StartData Start,
    List<WorldData.ArenaData> Arenas,
    Dictionary<string, WorldData.PackData> Packs,
    int PartsOwnedCoins,
    int UselessCardCoins,
    List<string> MovingStickers,
    WorldData.RoundData Round,
    List<WorldData.DivisionData> Divisions,
    List<WorldData.SeasonPackData> SeasonPacks,
    WorldData.BotsData Bots,
    WorldData.LeagueData League,
    Dictionary<string, List<int[]>> LineUps,
    List<List<string>> TeamWords,
    List<string> PlayerNames,
    Dictionary<string, List<string>> Lines)
{
    public ShopData Shop { get; init; } = ShopData.Load();

    public static WorldData Load() => RecordJson.Read<WorldData>(Util.loadDataAsset("DataFiles/backend/world"));

    /// <summary>What a new account has.</summary>
    /// <param name="Squad">Players by type.</param>
    /// <param name="Parts">Tags of kit and crest parts by switchable type.</param>
    /// <param name="Friends">How many bots are friends from the start; one more asks.</param>
    public sealed record StartData(
        int Coins, int Bonds, Dictionary<string, int> Squad, Dictionary<string, List<string>> Parts, List<string> Stickers, int Friends);

    /// <param name="FirstBot">The bot until the first win.</param>
    /// <param name="Packs">Percent of wins that give a regular, a rare, a legendary pack.</param>
    public sealed record ArenaData(
        string Name, string Icon, string Stadium, int Rating, int Fee, int Prize, int Win, int Lose, int FirstBot, int Bot, List<int> Packs);

    /// <param name="Coins">Least and most; so are the bonds.</param>
    /// <param name="Extra">Percent of packs that hold another item beside the cards.</param>
    /// <param name="Player">Percent of packs that hold a player.</param>
    public sealed record PackData(int Minutes, List<int> Coins, List<int> Bonds, int Cards, int Extra, int Player);

    /// <param name="Places">Members of a full group.</param>
    public sealed record RoundData(DateTime First, int Hours, int PauseHours, int Places);

    /// <param name="Up">Percent of a group; so is <paramref name="Down"/>.</param>
    /// <param name="Coins">What the best bot earns in a round.</param>
    public sealed record DivisionData(string Name, string Icon, int Up, int Down, int Coins);

    public sealed record SeasonPackData(int From, int To, CardPackType Pack);

    /// <param name="Near">From how many of the nearest in rating an account's opponents come; <paramref name="NearNewcomers"/> until it has reached the second arena.</param>
    /// <param name="TopBots">So many of the strongest keep up with the best user.</param>
    /// <param name="TopBotsLead">What the first of them has more than he in the morning; each further one has <paramref name="TopBotsGap"/> less.</param>
    public sealed record BotsData(
        int OnlinePercent, int BestRating, int ChallengeMinutes, int Near, int NearNewcomers, int TopBots, int TopBotsLead, int TopBotsGap);

    /// <summary>The league of the house, and how bots play in all leagues.</summary>
    /// <param name="Pot">Coins that the house puts in.</param>
    /// <param name="WinCoins">For each of the first <paramref name="PaidWins"/> wins.</param>
    /// <param name="FullPercent">How many places bots fill during registration.</param>
    /// <param name="BotsWeeklyFees">What they pay, all together, into the leagues of users: more than that can't be won from them.</param>
    /// <param name="Stickers">For the first three places.</param>
    /// <param name="StickerTags">What suits a winner.</param>
    /// <param name="Names">With a line about the league; each day has another one.</param>
    /// <param name="MoreNames">Of the further leagues of a day, in turn.</param>
    public sealed record LeagueData(
        int RegistrationHours, int PlayHours, int Players, int Fee, int Bots, int Pot, int WinCoins, int PaidWins, int FullPercent, int BotsWeeklyFees,
        List<int> Stickers, List<string> StickerTags, int MatchesAgainstOne, int BotPoints, string Host, List<List<string>> Names,
        List<List<string>> MoreNames, QuickLeagueData Quick);

    /// <param name="Minutes">Until it begins.</param>
    public sealed record QuickLeagueData(int Minutes, int PlayMinutes, int Fee, int Pot, List<List<string>> Names);
}

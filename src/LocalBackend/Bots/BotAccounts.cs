using Zendria.Core.Customization;

namespace Zendria.LocalBackend.Bots;

/// <summary>The made-up managers who fill the world. They are accounts like others; what they do is worked out when somebody looks.</summary>
public sealed class BotAccounts(GameWorld world)
{
    private const int WinnersRating = 100;

    public static string[] Names => field ??= Util.loadDataAsset("Localization/Nicknames/en-us").Split(',', StringSplitOptions.TrimEntries);

    /// <summary>Makes them once, when the store is new: equally many for each division.</summary>
    public void Populate()
    {
        if (world.Store.One<int>("SELECT count(*) FROM accounts WHERE person > 0") > 0) return;
        var names = Names.Shuffle().ToList();
        for (var i = 0; i < names.Count; i++)
        {
            var division = i * world.Data.Divisions.Count / names.Count;
            var squad = world.Squads.CreateForBot(division);
            // Few are really good.
            var rating = (int)(world.Data.Bots.BestRating * Math.Pow((i + 1.0) / names.Count, 3));
            var matches = 10 + (int)(rating * (0.3 + world.Dice.Roll("matches", i)));
            // Who has hardly any trophies has lost more than he has won.
            var (wins, draws) = (matches * (rating < WinnersRating ? 3 : 5) / 10, matches / 10);
            world.Accounts.Add(new()
            {
                BotNumber = i + 1,
                Name = names[i],
                Team = squad.TeamText,
                Formation = squad.FormationText,
                Look = squad.Look,
                Rating = rating,
                MaxRating = rating,
                Wins = wins,
                Draws = draws,
                Losses = matches - wins - draws,
                Xp = matches * 100L,
                Division = division,
            });
        }
    }

    /// <summary>In an older world some still wear the colour of a pitch.</summary>
    public void LeaveGroundColors()
    {
        if (!world.Store.BeginOnce("ground-colors")) return;
        foreach (var bot in world.Store.List<Account>("SELECT * FROM accounts WHERE person > 0"))
        {
            var look = CustomizationInstance.TeamFromCompactText(bot.Look, CustomizationManager.Instance!);
            if (look is null || !KitLook.HasShirtIn(KitLook.GroundColors, look)) continue;
            Squads.Recolor(look);
            world.Store.Execute(
                "UPDATE accounts SET look = @Look, team = json_set(team, '$.customizationData', json(@Parts)) WHERE id = @Id",
                new { Look = look.ToCompactText(), Parts = look.serializeToJSON().ToString(), bot.Id });
        }
    }

    /// <summary>An account's rating as everybody sees it now. That of bots changes a little every day.</summary>
    public int Rating(Account account) => account.IsBot
        ? Math.Max(0, Math.Max(account.Rating, world.TopBots.Rating(account)) + (int)((world.Dice.Roll("rating", account.BotNumber, world.Today) - 0.5) * 40))
        : account.Rating;

    /// <summary>Some of the weaker ones who play like users are friends of every new account, and have written why. One more would like to be.</summary>
    public void Welcome(string account)
    {
        var bots = world.Store.List<Account>("SELECT * FROM accounts WHERE person > 0 AND division = 0 ORDER BY random()")
            .Where(LivelyBot.Is).Select(static bot => bot.Id).Take(world.Data.Start.Friends + 1).ToList();
        foreach (var (friend, line) in bots.Skip(1).Zip(world.Data.Lines["neighbour"].Shuffle()))
        {
            world.Friends.Connect(account, friend);
            world.Conversations.Leave(friend, account, line);
        }
        world.Store.Execute(
            "INSERT INTO requests (kind, sender, receiver, created_at) VALUES ('friend', @sender, @account, @now)",
            new { sender = bots[0], account, now = world.Now });
    }
}

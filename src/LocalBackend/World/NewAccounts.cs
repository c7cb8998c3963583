using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.World;

/// <summary>What everybody begins with.</summary>
public sealed class NewAccounts(GameWorld world)
{
    /// <summary>Nobody asks a guest for his name, and he can't change it: two nicknames make one that he likes to see in the table.</summary>
    public Account CreateGuest() => Create(new() { Name = string.Join(' ', BotAccounts.Names.Shuffle().Take(2)), Guest = true });

    public Account Create(Account account)
    {
        var start = world.Data.Start;
        var squad = world.Squads.CreateFirst();
        (account.Team, account.Formation, account.Look) = (squad.TeamText, squad.FormationText, squad.Look);
        (account.Coins, account.Bonds) = (start.Coins, start.Bonds);
        world.Accounts.Add(account);

        foreach (var player in squad.Team.Players) world.Items.Give(account.Id, Goods.Owned(player));
        foreach (var (type, tags) in start.Parts)
        {
            foreach (var tag in tags) world.Items.Give(account.Id, Goods.Part(type, tag));
        }
        foreach (var tag in start.Stickers) world.Items.Give(account.Id, Goods.Sticker(tag, countable: false));

        world.Packs.GiveTimed(account.Id, CardPackOriginEnum.FreePack, ready: true);
        world.Packs.GiveTimed(account.Id, CardPackOriginEnum.WinnersPack);
        world.Packs.GiveSpecial(account.Id, CardPackType.Rare, CardPackOriginEnum.Special);
        world.Bots.Welcome(account.Id);
        return account;
    }
}

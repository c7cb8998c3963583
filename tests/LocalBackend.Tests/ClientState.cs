/*
 * Plays the part of the game client in tests: it logs its user's data into the client's own
 * wallet, inventory, packs and store, and then acts for him through a TestPlayer. An action posts
 * a request, gives up with false if the answer has an error text, and otherwise books the reply
 * into those parts. A test can so compare what the client has reckoned with what the backend has
 * stored. The parts get this object as their session, so they share its rules, clock and log.
 */
using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Core.Customization;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Records.People;
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.Tests;

/// <summary>What the game believes to own: it books each reply by itself, with its own parts, and is never told the sums.</summary>
internal sealed class ClientState : IMetagameSession
{
    private readonly TestPlayer _player;

    /// <summary>
    /// The order counts: Team is read with ServerRules, and Store must exist before its items are
    /// parsed. Wallet, Inventory, Packs and Store receive this object half built, so whatever their
    /// constructors read from it has to be set further up.
    /// </summary>
    public ClientState(TestPlayer player)
    {
        _player = player;
        var data = player.LoginData;
        var user = RecordJson.Read<VorizaUser>(data["user"]!);
        ServerRules = new(ByteBuffer.DecompressBase64(data.StrValue("game-rules"))!);
        Team = new(ServerRules, JsonText.ParseObject(user.UserTeam));
        Formation = user.TeamFormation;
        Wallet = new(this, data["wallet"]!);
        Inventory = new(this, data);
        Packs = new(this, user.CardPacks.Values);
        Store = new(this);
        Store.ParseItems(player.Get("market/all-market-items").Data());
    }

    public string UserID => _player.Id;
    public DateTime Moment => CoreClock.UtcNow;
    public UserProfiles Users => throw new NotSupportedException();
    public GameRules ServerRules { get; }
    public CustomizationManager CustomizationMgr => CustomizationManager.Instance!;
    public UserTeam Team { get; }
    public string Formation { get; }
    public Wallet Wallet { get; }
    public UserInventory Inventory { get; }
    public CardSlotManager Packs { get; }
    public StoreInventory Store { get; }

    public IReadOnlyList<IMarketItem> Offers =>
        [.. Store.MarketItems, .. Store.FeaturedList, .. Store.SpecialOffers.Select(offer => offer.SpecialOffer)];

    /// <summary>
    /// A refused purchase returns before anything is booked, so the inventory stays as it was.
    /// </summary>
    public bool Buy(IMarketItem item)
    {
        var answer = _player.Post("market/buy-item", ("marketItemId", item.Id), ("categoryId", item.CategoryId), ("offer", "False"));
        if (answer.Error().Length > 0) return false;
        Inventory.ProcessNewPurchase(item, RecordJson.ReadList<VorizaUserItem>(answer.Data()["items"]));
        return true;
    }

    /// <summary>
    /// One reply feeds three parts: the cards go to the inventory, the money to the wallet, and the
    /// packs that the user has now replace the known ones.
    /// </summary>
    public bool Open(CardPack pack)
    {
        var answer = _player.Post("user/collect-pack", ("packId", pack.Id), ("response", "true"));
        if (answer.Error().Length > 0) return false;
        var opened = RecordJson.Read<CardPack>(answer.Data()["pack"]!);
        Inventory.Receive(opened.Cards.Cast<VorizaUserItem>());
        Wallet.Add(opened.Money.Values);
        Packs.UpdatePacks(RecordJson.ReadMap<CardPack>(answer.Data()["user-packs"]).Values);
        return true;
    }

    public bool StartUnlocking(CardPack pack)
    {
        var answer = _player.Post("user/start-pack-unlocking", ("packId", pack.Id), ("response", "true"));
        if (answer.Error().Length > 0) return false;
        Packs.UpdatePack(RecordJson.Read<CardPack>(answer.Data()["pack"]!));
        return true;
    }

    public bool Upgrade(TeamPlayer player)
    {
        // The backend knows the player by his inventory item, not by his place in the team, so
        // TeamID is first turned into an ItemId.
        var answer = _player.Post("market/upgrade-player", ("userPlayerItemId", Inventory.TeamPlayerItems[player.TeamID]!.ItemId));
        if (answer.Error().Length > 0) return false;
        var item = RecordJson.Read<VorizaUserItem>(answer.Data()["player"]!).Item;
        player.Type = ServerRules.GetPlayerType(item.MetaData["tag"]);
        player.Customization!.getSlotData("player-body", "static")!.ChosenNode =
            CustomizationMgr.getResourceNode("player-bodies", item.MetaData["player-body"]);
        // The reply doesn't say which cards were used up.
        RequestItems();
        return true;
    }

    public string SaveTeam() =>
        _player.Post("user/update-team", ("team", Team.SerializeToJSON().ToString()), ("formation", Formation)).Error();

    /// <summary>
    /// Reads the whole inventory anew, which also drops items that a reply has silently used up.
    /// </summary>
    public void RequestItems() => Inventory.ParseInventory(_player.Get("user/items").Data());

    public void InvokeEvent(object sender, MasterClient.ClientEventArgs args)
    {
    }

    public void Log(string text)
    {
    }

    /// <summary>
    /// Client code reports trouble here instead of throwing. Turning warnings and errors into
    /// exceptions makes the running test fail at the place where they arise.
    /// </summary>
    public void LogWarning(string text) => throw new InvalidOperationException(text);

    public void LogError(string text) => throw new InvalidOperationException(text);

    public int RequestPackClaim(CardPack pack, VorizaRequest.ResponseHandler? handler, object? fwData) => throw new NotSupportedException();

    public void RequestPackUnlocking(CardPack pack, VorizaRequest.ResponseHandler? handler, object? fwData) => throw new NotSupportedException();
}

using Newtonsoft.Json.Linq;
using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Core.Customization;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Tests.Metagame;

/// <summary>A session with 100 coins, 20 bonds and a small squad; notes what its parts tell and ask it. The clock stands still until it is moved.</summary>
internal sealed class FakeSession : TimeProvider, IMetagameSession, IDisposable
{
    private readonly CleanGame _game = new();

    public FakeSession()
    {
        CoreClock.Provider = this;
        CustomizationMgr = new("DataFiles/master-server", true);
        UserTeam.CreateMinimalTeam(ServerRules, "Reds", out var team, out _);
        Team = team;
        Wallet = new(this, WalletOf(100.9, 20));
        Users = new(this, new() { ID = UserID, Name = "Me" }, new() { UserId = UserID });
    }

    public DateTime Now { get; set; } = new(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    public string UserID => "me";
    public DateTime Moment => Now;
    public UserProfiles Users { get; }
    public GameRules ServerRules { get; } = new();
    public CustomizationManager CustomizationMgr { get; }
    public UserTeam Team { get; }
    public Wallet Wallet { get; }
    public List<MasterClient.ClientEventType> Events { get; } = [];
    public List<string> Requests { get; } = [];
    public List<string> Warnings { get; } = [];
    public List<string> Errors { get; } = [];

    public static JObject WalletOf(double coins, double bonds) => JObject.FromObject(new
    {
        Money = new { COIN = VorizaMoneyValue.Multiply(VorizaMoneyValue.MakeCoins(1), coins), BOND = VorizaMoneyValue.Multiply(VorizaMoneyValue.MakeBonds(1), bonds) },
    });

    /// <summary>A team's look as records carry it.</summary>
    public string DefaultLook() =>
        new CustomizationInstance(CustomizationMgr, CustomizationMgr.TeamCustomizationScheme!, true).ToCompactText();

    public override DateTimeOffset GetUtcNow() => Now;

    public void InvokeEvent(object sender, MasterClient.ClientEventArgs args) => Events.Add(args.type);

    public void Log(string text)
    {
    }

    public void LogWarning(string text) => Warnings.Add(text);

    public void LogError(string text) => Errors.Add(text);

    public void RequestItems() => Requests.Add("items");

    public int RequestPackClaim(CardPack pack, VorizaRequest.ResponseHandler? handler, object? fwData)
    {
        Requests.Add($"claim {pack.Id}");
        return Requests.Count;
    }

    public void RequestPackUnlocking(CardPack pack, VorizaRequest.ResponseHandler? handler, object? fwData) => Requests.Add($"unlock {pack.Id}");

    public void Dispose() => _game.Dispose();
}

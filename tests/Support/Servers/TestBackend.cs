using Zendria.Engine.Time;
using Zendria.LocalBackend.Bots;

namespace Zendria.Support.Servers;

/// <summary>A backend with a world of its own and a clock that the test moves. Requests go straight to it.</summary>
public sealed class TestBackend : TestDoor, IDisposable
{
    private const string Store = "world.db";

    /// <summary>A fresh world. Making it for each test would take most of the time.</summary>
    private static readonly Lazy<byte[]> s_freshStore = new(() =>
    {
        using var folder = new TempFolder();
        new Backend(new BackendOptions(folder.Path), new ManualTime()).Dispose();
        return File.ReadAllBytes(Path.Combine(folder.Path, Store));
    });

    private readonly TempFolder _folder = new();

    private readonly TimeSpan _tokenLife;

    /// <param name="tokenDays">For tests that live through days; one hour when it isn't given.</param>
    /// <param name="store">Of a world that is there already.</param>
    public TestBackend(int tokenDays = 0, byte[]? store = null)
    {
        _tokenLife = tokenDays > 0 ? TimeSpan.FromDays(tokenDays) : TimeSpan.FromHours(1);
        File.WriteAllBytes(Path.Combine(Folder, Store), store ?? s_freshStore.Value);
        Backend = Open();
    }

    public ManualTime Clock { get; } = new();

    public Backend Backend { get; private set; }

    public string Folder => _folder.Path;

    /// <summary>As after the end of the program: only the store is left.</summary>
    public void Restart()
    {
        Backend.Dispose();
        Backend = Open();
    }

    /// <summary>The same account again, with its tokens.</summary>
    public TestPlayer LogIn(TestPlayer player) => new(this, LogIn(player.AccessToken, player.RefreshToken).Data());

    public HttpAnswer LogIn(string accessToken, string refreshToken) =>
        Post("auth/login/tokens", "", ("access_token", accessToken), ("refresh_token", refreshToken));

    /// <summary>From now on nobody finds a bot of the other kind.</summary>
    public void KeepBots(bool lively)
    {
        foreach (var bot in Backend.World.Store.List<Account>("SELECT * FROM accounts WHERE person > 0").Where(bot => LivelyBot.Is(bot) != lively))
            Backend.World.Store.Execute("UPDATE accounts SET rating = 1000000 WHERE id = @Id", new { bot.Id });
    }

    public void Wait(int seconds) => Clock.Advance(TimeSpan.FromSeconds(seconds));

    public void Dispose()
    {
        Backend.Dispose();
        _folder.Dispose();
    }

    // The first arena, which is free, costs something here: new accounts can show that fees are booked right.
    private Backend Open()
    {
        var backend = new Backend(new BackendOptions(_folder.Path) { TokenLife = _tokenLife }, Clock);
        var arenas = backend.World.Data.Arenas;
        arenas[0] = arenas[0] with { Fee = 10, Prize = 20 };
        return backend;
    }

    protected override HttpAnswer Ask(string method, string path, string token, params IEnumerable<(string Name, string Value)> form)
    {
        var parts = path.Split('?', '&');
        var values = new Dictionary<string, string> { ["client-v"] = $"{RecordJson.ProtocolVersion}" };
        foreach (var pair in parts.Skip(1).Select(part => part.Split('='))) values[pair[0]] = pair[1];
        foreach (var (name, value) in form) values[name] = value;
        return Backend.Handle(new(method, parts[0], values, token));
    }
}

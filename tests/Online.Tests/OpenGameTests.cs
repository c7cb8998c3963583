/*
 * Keeps one logged-in user while the backend's clock jumps or its store is lost, and steps the
 * world until the session has recovered by itself. The constructor logs the user in and calls
 * Forget before each test.
 */
using static Zendria.Client.Backend.MasterClient.ClientEventType;

namespace Zendria.Online.Tests;

/// <summary>What a game that stays open makes of a clock that jumps, and of a backend that starts anew.</summary>
public sealed class OpenGameTests : IDisposable
{
    private readonly OnlineWorld _world = new();
    private readonly OnlineUser _user;

    public OpenGameTests()
    {
        _user = _world.LogIn();
        _user.Forget();
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Whatever_a_jump_of_the_clock_has_refused_goes_again_with_a_new_token()
    {
        _world.Backend.Clock.Advance(TimeSpan.FromHours(2));
        List<bool> ends = [];
        _user.Session.RequestScoreboardReload(reply => ends.Add(reply.success));
        _user.Session.RequestPrivateLeaguesReload(reply => ends.Add(reply.success));
        _world.StepUntil(() => ends.Count == 2);
        Assert.Equal([true, true], ends);
        // Two reloads were refused, yet there is a single new login: both requests share its
        // token.
        Assert.Single(_user.News, SaveLoginInfo);
    }

    [Fact]
    public void When_a_copy_takes_the_place_of_a_lost_store_the_user_is_told_and_sees_what_he_has()
    {
        var (backend, session) = (_world.Backend, _user.Session);
        var coins = session.Wallet.Soft;
        backend.Backend.KeepCopy();
        // Booked after the copy was made, so the 1000 exist just in the store that is deleted
        // below.
        backend.Backend.World.Accounts.Book(session.UserID, 1000);
        session.RequestWalletReload();
        _world.StepUntil(() => session.Wallet.Soft == coins + 1000);

        // The backend must let go of world.db before the file is deleted, and starts again after
        // that. The balance then falls back to the one in the copy.
        backend.Backend.Dispose();
        File.Delete(Path.Combine(backend.Folder, "world.db"));
        backend.Restart();
        _world.StepUntil(() => session.Wallet.Soft == coins && session.UnreadNews.Count > 0);
    }
}

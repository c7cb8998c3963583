/*
 * Runs the client's session through login, token refresh, logout and registration. The constructor
 * passes each call from the scripted server on to a real backend, so the answers are real while
 * the server still keeps a list of the calls for the tests to read. Time goes on only as the
 * fixture steps, so waits are exact and quick. StartSession gives a test its next session on the
 * same backend, as a new start of the game would.
 */
using Zendria.Client.Backend;
using Zendria.Core.Customization;
using static Zendria.Client.Backend.MasterClient.ClientEventType;

namespace Zendria.Client.Tests.Backend;

/// <summary>Against the backend that the game delivers.</summary>
public sealed class SessionTests : IDisposable
{
    private readonly RealBackend _backend = new();
    private readonly BackendFixture _fixture = new();

    public SessionTests() => _fixture.Server.Answer = call => _backend.Transport.Send(call, default);

    private MasterClient Session => _fixture.Session;

    /// <summary>
    /// The client goes before the backend it talks to, and the static settings are emptied last for
    /// the next test.
    /// </summary>
    public void Dispose()
    {
        _fixture.Dispose();
        _backend.Dispose();
        CustomizationManager.Register(null);
        SettingsManager.Instance = null;
    }

    [Fact]
    public void A_guest_is_the_same_user_at_the_next_start()
    {
        LogIn();
        Assert.Equal([SaveLoginInfo, LoginOK], _fixture.EventTypes);
        Assert.Equal((8, 150), (Session.Team.PlayerCount, Session.Wallet.Soft));
        Assert.NotNull(Session.MyGroup);
        // Writes the login into the settings, which the lines below and SavedLogin.Read depend on.
        UIManager.SaveLoginInfo(null);

        var (user, tokens) = (Session.UserID, Session.StoredLoginInfo);
        Assert.True(SettingsManager.Instance["login.saved-guest"].AsBool);
        // The saved login must not hold the refresh token in plain text, and the log must hold
        // neither token.
        Assert.DoesNotContain(tokens["refresh_token"], SettingsManager.Instance["login.saved-data"].AsString);
        Assert.DoesNotContain(_fixture.Lines, line => line.Contains(tokens["access_token"]) || line.Contains(tokens["refresh_token"]));

        // The first round logs in with fresh tokens. The second waits 100 seconds before it, and
        // has to use the refresh token instead.
        foreach (var old in (ReadOnlySpan<bool>)[false, true])
        {
            if (old) _fixture.Wait(100);
            _fixture.StartSession();
            Session.ConnectWithSavedTokens(SavedLogin.Read() ?? throw new InvalidOperationException("Nothing was saved."));
            // Read before any waiting, so the last call is the login itself. A call without a form
            // gives null here and fails in both rounds.
            Assert.Equal(old, _fixture.Server.Calls[^1].Form?.ContainsKey("refresh_token"));
            _fixture.Await(() => Session.IsConnected);
            Assert.Equal(user, Session.UserID);
        }
    }

    [Fact]
    public void A_token_is_refreshed_once_a_minute_before_its_end()
    {
        LogIn();
        // There must be no refresh after 25 seconds and exactly one after 35.
        _fixture.Wait(25);
        Assert.Equal(0, Calls("token/refresh"));
        _fixture.Wait(10);
        Assert.Equal(1, Calls("token/refresh"));
        // The new tokens have to be offered for saving again, or the next start would use the old
        // ones.
        _fixture.Await(() => _fixture.EventTypes.Last() == SaveLoginInfo);
    }

    [Fact]
    public void A_killed_backend_is_back_at_the_next_request()
    {
        LogIn();
        _backend.Kill();
        VorizaRequest.Response? reply = null;
        Session.GetAllMyItems(response => reply = response);
        _fixture.Await(() => reply != null);
        Assert.True(reply?.success);
    }

    [Fact]
    public void Logging_out_ends_the_session_with_an_answer()
    {
        LogIn();
        // Has to be set before Stop, which is then expected to tell the backend and finish only
        // after that.
        Session.LogoutMode = true;
        Session.Stop();
        _fixture.Await(() => !Session.IsRunning);
        Assert.Equal((MasterClient.State.Disconnected, 1), (Session.ConnectionState, Calls("user/logout")));
    }

    [Fact]
    public void A_new_account_logs_in_with_its_password()
    {
        Session.RegisterNewUser("Marta_77", "m@example.org", "Marta", "", "Hat-Trick9");
        // Registering ends the session without logging in, so the login below needs a new one.
        _fixture.Await(() => !Session.IsRunning);
        Assert.Equal([RegistrationOK], _fixture.EventTypes);

        _fixture.StartSession();
        Session.ConnectWithUsernamePassword("Marta_77", "wrong");
        // A refused login leaves the session dead, so the right password is tried in another.
        _fixture.Await(() => Session.IsDead);
        Assert.Equal((LoginFail, "Unknown username or wrong password."), (_fixture.Events[0].type, _fixture.Events[0].message));

        _fixture.StartSession();
        Session.ConnectWithUsernamePassword("Marta_77", "Hat-Trick9");
        _fixture.Await(() => Session.IsConnected);
        Assert.Equal(("Marta_77", false), (Session.Username, Session.MyAccount?.Guest));
        Assert.DoesNotContain(_fixture.Lines, static line => line.Contains("Hat-Trick9"));
    }

    private void LogIn()
    {
        Session.ConnectAsGuest();
        _fixture.Await(() => Session.IsConnected);
    }

    /// <summary>
    /// Counts over all sessions of the test, by a part of the address.
    /// </summary>
    private int Calls(string path) => _fixture.Server.Calls.Count(call => call.Url.Contains(path));
}

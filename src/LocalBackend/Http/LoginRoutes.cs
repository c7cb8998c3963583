/*
 * Brings a client from a password, a pair of tokens, a social account or nothing at all to an
 * account. Guests, password and token log-ins end in LogIn, which begins the game's start, updates
 * the leagues and builds the login data. Registering only creates the account, and the social way
 * only hands out tokens, so neither begins a start. Slow password work goes through Reply.After,
 * whose second function continues with the result of the first; the world may have changed in
 * between.
 */
using System.Text.RegularExpressions;

namespace Zendria.LocalBackend.Http;

/// <summary>The ways in. None of these needs an access token.</summary>
internal static partial class LoginRoutes
{
    /// <summary>The client has words for it.</summary>
    private const int AccountLost = 2001;

    /// <summary>
    /// Both bounds are allowed: 6 and 200 characters pass, 5 and 201 don't.
    /// </summary>
    private const int ShortestPassword = 6;
    private const int LongestPassword = 200;
    private const int LongestName = 40;
    private const int LongestEmail = 254;

    public static void Add(RouteTable routes)
    {
        routes.Post("auth/register-guest", call => LogIn(call, call.World.NewAccounts.CreateGuest()), RequestCost.MakesTeam);
        routes.Post("auth/login", WithPassword, RequestCost.TakesLong);
        routes.Post("auth/login/tokens", WithTokens, RequestCost.TakesLong);
        // Nobody here can ask the phone makers whether a code is genuine.
        routes.Post("auth/g-login", _ => throw new RefusedException("This sign-in isn't available here."));
        routes.Post("auth/a-login", _ => throw new RefusedException("This sign-in isn't available here."));
        routes.Post("auth/register", Register, RequestCost.MakesTeam);
        routes.Post("auth/token/refresh", Refresh);
        routes.Post("auth/f-relogin", WithSocialAccount);
    }

    /// <summary>
    /// An unknown username, an account without a password hash and a wrong password all make the
    /// check false and get the same text. A match needs an account, which is why the second
    /// function may use it without a test for null.
    /// </summary>
    private static Reply WithPassword(Call call)
    {
        var account = call.World.Accounts.FindByUsername(call.Text("username"));
        var passwords = call.World.Passwords;
        return Reply.After(
            () => passwords.Check(call.Caller, () => account?.PassHash is { } hash && passwords.Matches(hash, call.Text("pass"))),
            isRight => isRight ? LogIn(call, account!) : throw new RefusedException("Unknown username or wrong password."));
    }

    /// <summary>A good access token is enough. An old one needs its account's refresh token beside it.</summary>
    private static Reply WithTokens(Call call)
    {
        var refresh = call.Text("refresh_token");
        // Null when the token can't be used at all. An expired one can still name its holder, and
        // then the refresh token has to belong to the same account.
        var holder = call.World.Tokens.Read(call.Text("access_token"));
        if (holder is null || call.World.Accounts.Find(holder.Account) is not { } account)
            throw new RefusedException(call.World.Store.HasLostOne() ? $"The game's store was damaged. [{AccountLost}]" : "Please log in again.");
        if (holder.IsExpired && call.World.Sessions.FindAccount(refresh) != account.Id) throw new RefusedException("Please log in again.");
        // The refresh token is handed on, so that LogIn opens no second session.
        return LogIn(call, account, refresh);
    }

    private static Reply WithSocialAccount(Call call)
    {
        var token = call.Text("facebook_access_token");
        Account? account = null;
        // The lookup runs inside Check and leaves its find in the variable outside. It yields true
        // only with an account, on which the code below relies.
        if (!call.World.Passwords.Check(call.Caller, () => (account = call.World.Social.Find(token)) != null))
            throw new RefusedException("This account isn't linked with a game account.");
        return new()
        {
            ["tokens"] = new JObject
            {
                ["access_token"] = call.World.Tokens.Create(account!.Id),
                ["refresh_token"] = call.World.Sessions.Open(account.Id),
            },
        };
    }

    private static Reply Refresh(Call call)
    {
        var holder = call.World.Tokens.Read(call.Text("old_token"));
        // The order matters: Hear is reached only when the old token could be read and the refresh
        // token belongs to its holder. Whether the old token has expired isn't asked, since
        // renewing it is the purpose.
        if (holder is null || call.World.Sessions.FindAccount(call.Text("refresh_token")) != holder.Account || !call.World.GameStarts.Hear(holder.Account, holder.Start))
            throw new RefusedException("Please log in again.");
        // The new token keeps the start of the old one, so the game goes on as the same start.
        return new() { ["access_token"] = new JValue(call.World.Tokens.Create(holder.Account, holder.Start)) };
    }

    private static Reply Register(Call call)
    {
        // Checked before hashing, so that a bad form doesn't cost the slow work.
        CheckForm(call);
        return Reply.After(() => call.World.Passwords.Hash(call.Text("pass")), hash => Register(call, hash));
    }

    /// <summary>
    /// Gathers the errors of all fields before refusing, with at most one for each field. A missing
    /// field is the empty text: it fails as username, e-mail address or password, but passes as a
    /// name.
    /// </summary>
    private static void CheckForm(Call call)
    {
        var (username, email, password) = (call.Text("username"), call.Text("email"), call.Text("pass"));
        List<(string, string)> errors = [];
        // The search for a taken name is made only for a well-formed one.
        if (!Username().IsMatch(username)) errors.Add(("username", "A username has 4 to 20 letters, digits, dots, dashes or underscores."));
        else if (call.World.Accounts.FindByUsername(username) != null) errors.Add(("username", "This username is taken."));
        if (email.Length > LongestEmail || !Email().IsMatch(email)) errors.Add(("email", "This isn't an e-mail address."));
        if (password.Length < ShortestPassword) errors.Add(("pass", $"A password has at least {ShortestPassword} characters."));
        else if (password.Length > LongestPassword) errors.Add(("pass", $"A password has at most {LongestPassword} characters."));
        foreach (var field in (string[])["name", "lastName"])
            if (call.Text(field).Length > LongestName) errors.Add((field, $"A name has at most {LongestName} characters."));
        if (errors.Count > 0) throw new RefusedException([.. errors]);
    }

    private static Reply Register(Call call, string passHash)
    {
        // Meanwhile somebody else may have taken the name.
        CheckForm(call);
        var username = call.Text("username");
        // A name that is empty after trimming gives way to the username: "   " with the username
        // "anna" becomes "anna". The last name may stay empty.
        call.World.NewAccounts.Create(new()
        {
            Username = username,
            Name = ChatText.OnOneLine(call.Text("name")).Trim() is { Length: > 0 } name ? name : username,
            LastName = ChatText.OnOneLine(call.Text("lastName")).Trim(),
            Email = call.Text("email"),
            PassHash = passHash,
        });
        return new();
    }

    /// <param name="refreshToken">What the client has already; none for a new log-in.</param>
    private static Reply LogIn(Call call, Account account, string? refreshToken = null)
    {
        // Begin decides whether this log-in is an arrival; if it returns false, Welcome is left
        // out and the client still gets its data.
        var start = GameStarts.Name(call.Text("start"));
        if (call.World.GameStarts.Begin(account.Id, start, call.Text("earlier").Split(' '), call.Text("closed"))) Welcome(call, account);
        // Before his wallet is read: a league that has ended meanwhile may pay him.
        call.World.LeagueRegister.Update();
        // Read anew, because Update may have changed the account since the caller found it.
        account = call.World.Accounts.Get(account.Id);
        return call.World.LoginData.Create(account, start, refreshToken ?? call.World.Sessions.Open(account.Id), call.Flag("compressed"));
    }

    private static void Welcome(Call call, Account account)
    {
        call.World.MissedMatches.BeginReturn(account.Id);
        call.World.BotLife.ForgetEndedChallenges(account.Id);
        call.World.Presence.Come(account.Id);
        call.World.Challenges.AskAnew(account.Id);
        call.World.Conversations.Recall(account.Id);
        call.World.HostLog?.TellArrival(call.Caller, $"{account.Name} ({account.TeamName})");
    }

    /// <summary>
    /// Matches from the first to the very last character; \z, unlike $, lets no line break through
    /// at the end. "ann" is too short, "ann." fits.
    /// </summary>
    [GeneratedRegex(@"^[A-Za-z_0-9.-]{4,20}\z")]
    private static partial Regex Username();

    [GeneratedRegex(@"^[a-zA-Z0-9_.+-]+@[a-zA-Z0-9-]+\.[a-zA-Z0-9-.]+\z")]
    private static partial Regex Email();
}

using Zendria.Core.Records;
using Zendria.Client.Backend.Requests.Session;

namespace Zendria.Client.Backend;

public sealed partial class MasterClient
{
    /// <summary>What the client can speak. The backend refuses older ones.</summary>
    public const int PROTOCOL_VERSION = RecordJson.ProtocolVersion;

    /// <summary>What the registration form accepts. The backend has the last word.</summary>
    public const string UsernameRegex = @"^[A-Za-z_0-9\.-]{4,20}$";

    public const string MailRegex = @"^[a-zA-Z0-9_.+-]+@[a-zA-Z0-9-]+\.[a-zA-Z0-9-.]+$";

    public const int PasswordMin = 6;

    /// <summary>What the hub knows of this build; without it a log-in doesn't tell.</summary>
    public static Func<string>? PlatformNameGetter { get; set; }

    public static Func<long>? BuildNumberGetter { get; set; }

    public static Func<string>? BranchNameGetter { get; set; }

    /// <summary>Which start of the game logs in, and after which others: see <see cref="StartNames"/>.</summary>
    public IReadOnlyDictionary<string, string> Start { get; set; } = new Dictionary<string, string>();

    /// <summary>The outcome of every log-in is <see cref="ClientEventType.LoginOK"/> or <see cref="ClientEventType.LoginFail"/>.</summary>
    /// <param name="deepLinkURL">The link that opened the app.</param>
    /// <param name="deepLinkVendor">Who delivered it.</param>
    public void ConnectAsGuest(string deepLinkURL = "", string deepLinkVendor = "")
    {
        Log("Connecting as a guest...");
        LogIn(new GuestLogin(Form([("fcm", CloudToken)], deepLinkURL, deepLinkVendor)));
    }

    public void ConnectWithUsernamePassword(string username, string password, string deepLinkURL = "", string deepLinkVendor = "")
    {
        Log($"Connecting with username '{username}' and password...");
        LogIn(new LogIn(Form([("username", username), ("pass", password), ("notificationToken", CloudToken)], deepLinkURL, deepLinkVendor)));
    }

    public void ConnectWithExternalAuthentication(ExternalAuthType authType, string authToken, string deepLinkURL = "", string deepLinkVendor = "")
    {
        if (authType is not (ExternalAuthType.GooglePlayGames or ExternalAuthType.AppleGameCenter))
        {
            LogError($"Unsupported external authentication type: {authType}");
            Refuse("Unsupported authentication type");
            return;
        }
        var isGoogle = authType == ExternalAuthType.GooglePlayGames;
        Log(isGoogle ? "Connecting with Google..." : "Connecting with Apple Game Center...");
        var form = Form([("token", authToken), ("notificationToken", CloudToken)], deepLinkURL, deepLinkVendor);
        LogIn(isGoogle ? new LogInWithGPG(form) : new LogInWithAGC(form));
    }

    /// <summary>Takes the tokens and their server from what <see cref="ClientEventType.SaveLoginInfo"/> once carried.</summary>
    public void ConnectWithSavedTokens(IReadOnlyDictionary<string, string> savedData, string deepLinkURL = "", string deepLinkVendor = "")
    {
        if (!CanUseLoginTokens(savedData) || TryReadExpiry(savedData["access_token"]) is not { } expiry)
        {
            Refuse("Saved tokens are invalid.");
            return;
        }
        (AccessToken, _refreshToken, _tokenRefreshTime) = (savedData["access_token"], savedData["refresh_token"], expiry);
        // A server that the player has named wins over the one that the tokens come from: that may have moved.
        if (NamedServer.Address is null) ServerInfo = VorizaServerInfo.FromSingleJSON(savedData["server_data"]);
        Log(CloudToken.Length > 0 ? "Connecting with saved tokens and a push token..." : "Connecting with saved tokens, without a push token...");
        if (CloudToken.Length > 0) _tokenEnqued = false;
        // Only the server knows whether the first one is still good, and a guest has no other way to his team.
        List<(string, string)> secrets = [("access_token", AccessToken), ("refresh_token", _refreshToken), ("fcm", CloudToken)];
        LogIn(new SavedTokenLogin(Form(secrets, deepLinkURL, deepLinkVendor)));
    }

    /// <returns>The request's id.</returns>
    public int RegisterNewUser(
        string username, string email, string firstName, string lastName, string password, VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        IsRunning = true;
        return Submit(new RegisterUser(username, email, firstName, lastName, password, handler, fwData));
    }

    /// <summary>Tells where the app runs, as far as it knows.</summary>
    internal static void AddPlatform(Dictionary<string, string> form)
    {
        if (PlatformNameGetter != null) form["platform"] = PlatformNameGetter();
        if (BuildNumberGetter != null) form["build"] = $"{BuildNumberGetter()}";
    }

    private static Dictionary<string, string> Form(IEnumerable<(string Key, string Value)> secrets, string deepLinkURL, string deepLinkVendor)
    {
        var form = secrets.ToDictionary(static entry => entry.Key, static entry => entry.Value);
        if (deepLinkURL.Length > 0 && deepLinkVendor.Length > 0) (form["deepLinkURL"], form["deepLinkVendor"]) = (deepLinkURL, deepLinkVendor);
        AddPlatform(form);
        if (BranchNameGetter != null) form["branch"] = BranchNameGetter();
        form["compressed"] = "true";
        return form;
    }

    internal int Submit(VorizaRequest request) => Requests.Process(request).id;

    private void LogIn(LoginRequest request)
    {
        if (ServerInfo == null)
        {
            Refuse("No server was chosen.");
            return;
        }
        if (ServerInfo.Build is { } build && build != BuildInfo.Current.BuildID)
        {
            Refuse($"The server's build is {build}, the game's {BuildInfo.Current.BuildID} [{RefusalCode.OtherBuild}]");
            return;
        }
        (IsRunning, ConnectionState) = (true, State.Connecting);
        foreach (var (name, value) in Start) request.RequestData![name] = value;
        Submit(request);
    }

    // Nothing was sent, so the session never ran, but whoever asked for the log-in must hear of it.
    private void Refuse(string reason)
    {
        ClientEvent?.Invoke(this, new(ClientEventType.LoginFail, reason));
        (IsRunning, ConnectionState) = (false, State.ConnectionRefused);
    }
}
